import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createRateLimitMiddleware, TokenBucket } from './rate-limits';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('lets a burst through and then so many with every whole interval', () => {
  const bucket = new TokenBucket(20, 10, 1000);
  const passed = (requests: number) =>
    Array.from({ length: requests }, () => bucket.tryConsume()).filter(Boolean).length;
  expect(passed(25)).toBe(20);
  vi.advanceTimersByTime(999);
  expect(passed(1)).toBe(0);
  vi.advanceTimersByTime(1);
  expect(passed(11)).toBe(10);
  vi.advanceTimersByTime(2500); // two intervals; half a one is carried on
  expect(passed(21)).toBe(20);
  vi.advanceTimersByTime(500);
  expect(passed(11)).toBe(10);
  vi.advanceTimersByTime(60_000);
  expect(passed(21)).toBe(20);
});

it('refuses with the name of the service', () => {
  const limit = createRateLimitMiddleware(new TokenBucket(1, 1, 1000), 'ui service');
  const response = { status: vi.fn().mockReturnThis(), json: vi.fn() };
  const next = vi.fn();
  for (let request = 0; request < 2; request++) limit({} as never, response as never, next);
  expect(next).toHaveBeenCalledOnce();
  expect(response.status).toHaveBeenCalledWith(429);
  expect(response.json).toHaveBeenCalledWith({
    error: 429,
    message: 'Too many requests to ui service. Please try again later.',
  });
});
