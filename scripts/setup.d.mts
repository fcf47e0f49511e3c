export function setUp(options?: { build?: boolean; tests?: boolean }): Promise<void>;
