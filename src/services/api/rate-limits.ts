import type { RequestHandler } from 'express';

const UI_MAX_TOKENS = 30;
const UI_TOKENS_PER_INTERVAL = 15;
const DEFAULT_MAX_TOKENS = 20;
const DEFAULT_TOKENS_PER_INTERVAL = 10;
const DEFAULT_INTERVAL_MS = 1000;

/** Lets a burst of `maxTokens` through, then `tokensPerInterval` with every whole interval. */
export class TokenBucket {
  #tokens: number;
  #lastRefill = now();

  constructor(
    private readonly maxTokens: number,
    private readonly tokensPerInterval: number,
    private readonly interval: number,
  ) {
    this.#tokens = maxTokens;
  }

  refill() {
    const intervals = Math.floor((now() - this.#lastRefill) / this.interval);
    if (intervals < 1) return;
    this.#tokens = Math.min(this.maxTokens, this.#tokens + intervals * this.tokensPerInterval);
    this.#lastRefill += intervals * this.interval;
  }

  /** False, with nothing taken, when too few are left. */
  tryConsume(tokens = 1) {
    this.refill();
    if (this.#tokens < tokens) return false;
    this.#tokens -= tokens;
    return true;
  }
}

/** Not the time of day, which may be set back. */
function now() {
  return Math.floor(performance.now());
}

/** One bucket for each router, shared by its routes and by all clients. */
export function createRateLimiters() {
  const createDefaultBucket = () =>
    new TokenBucket(DEFAULT_MAX_TOKENS, DEFAULT_TOKENS_PER_INTERVAL, DEFAULT_INTERVAL_MS);
  return {
    uiRateLimiter: new TokenBucket(UI_MAX_TOKENS, UI_TOKENS_PER_INTERVAL, DEFAULT_INTERVAL_MS),
    commonRateLimiter: createDefaultBucket(),
    emulatorRateLimiter: createDefaultBucket(),
    monitorRateLimiter: createDefaultBucket(),
  };
}

export function createRateLimitMiddleware(rateLimiter: TokenBucket, serviceName: string): RequestHandler {
  return function rateLimitMiddleware(_request, response, next) {
    if (rateLimiter.tryConsume()) return next();
    response.status(429).json({
      error: 429,
      message: `Too many requests to ${serviceName}. Please try again later.`,
    });
  };
}
