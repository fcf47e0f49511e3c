export function setUp(options?: { build?: boolean }): void;
