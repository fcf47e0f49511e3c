const isOn = process.env.TEST_MODE === 'true' || process.env.NODE_ENV === 'test';

/** Shows what a script has sent, while tests are run against the service. */
export function testLog(endpoint: string, body: unknown) {
  if (isOn) console.log(`[TEST API] ${endpoint}: ${JSON.stringify(body, null, 2)}`);
}
