/** An event that has no time yet. */
export type Untimed<Event> = Omit<Event, 'timeUs' | 'frameNum'>;

/** Events that follow closely upon each other. */
export interface Scene<Event> {
  events: Untimed<Event>[];
  /** Quiet time before the scene, where the rate does not decide about it. */
  afterUs?: number;
}

/** Events a second that fill every answer, however often one is fetched. */
export const FULL_RATE = Number.POSITIVE_INFINITY;

const STEP_WITHIN_SCENE_US = 60;
const FRAMES_PER_US = 0.048;

/**
 * Gives scenes their time and hands out what has happened until now. Events are made when they are fetched, each exactly
 * once, so nothing piles up and nothing is lost however late a fetch comes.
 */
export class Timeline<Event extends { timeUs: number; frameNum: number }> {
  #scene: Event[] = [];
  /** What of the scene comes next. */
  #place = 0;
  #lastUs = 0;
  /** Quiet time before the scene. */
  #pauseUs = 0;
  #reported: Event[] = [];
  #isFresh = true;
  #scenes = 0;
  /** Full rate only: the end of the stretch that the last fetch covered. */
  #fetchedUs = 0;

  constructor(
    /** Gets told when its last scene ended. */
    private readonly script: Iterator<Scene<Event>, never, number>,
    private readonly eventsPerSecond: number,
    /** Answers when a scene can begin at the earliest that is planned for `timeUs`. It is asked about ever later times. */
    private readonly findOpening: (timeUs: number, nowUs: number) => number = () => 0,
  ) {}

  /** Adds an event that the script knows nothing of. */
  report(event: Untimed<Event>, timeUs: number) {
    this.#reported.push(at(event, timeUs));
  }

  /** Leaves out what the script has planned until now. */
  skip(nowUs: number) {
    this.#scene = [];
    this.#place = 0;
    this.#lastUs = nowUs;
  }

  take(nowUs: number, most: number): Event[] {
    const isFullRate = this.eventsPerSecond === FULL_RATE;
    const reported = isFullRate ? this.#takeReported(nowUs, most) : [];
    let events: Event[] = [];
    while (reported.length + events.length < most) {
      const event = this.#next(nowUs);
      if (!event) break;
      events.push(event);
    }
    if (isFullRate) {
      this.#spread(events, nowUs);
      if (reported.length > 0) events = [...reported, ...events].sort((one, other) => one.timeUs - other.timeUs);
    }
    // The analyzer service tells a new capture by its first answer, and only if that holds two events or more.
    if (this.#isFresh && events.length === 1) {
      this.#reported.unshift(...events);
      return [];
    }
    this.#isFresh &&= events.length === 0;
    return events;
  }

  #takeReported(untilUs: number, most: number) {
    const later = this.#reported.findIndex(({ timeUs }) => timeUs > untilUs);
    return this.#reported.splice(0, Math.min(most, later === -1 ? this.#reported.length : later));
  }

  /** Events that are due already but not fetched. */
  waiting(nowUs: number) {
    if (this.eventsPerSecond === FULL_RATE) return 0;
    return Math.max(0, Math.floor(((nowUs - this.#lastUs) / 1e6) * this.eventsPerSecond));
  }

  #next(nowUs: number): Event | undefined {
    if (this.#place === this.#scene.length) this.#schedule();
    const isHeld = this.#place === 0 && this.#isHeld(nowUs);
    const event = this.#scene[this.#place]!;
    const [reported] = this.#takeReported(isHeld ? nowUs : Math.min(nowUs, event.timeUs), 1);
    if (reported || isHeld) return reported;
    // A scene shows as a whole.
    const isDue = this.#place > 0 || this.#scene.at(-1)!.timeUs <= nowUs || this.eventsPerSecond === FULL_RATE;
    if (!isDue) return undefined;
    this.#place++;
    return event;
  }

  /** Puts a scene off until it can begin, which it then does soon. */
  #isHeld(nowUs: number) {
    const plannedUs = this.eventsPerSecond === FULL_RATE ? nowUs : this.#scene[0]!.timeUs;
    let startUs = plannedUs;
    while (true) {
      const openingUs = Math.ceil(this.findOpening(startUs, nowUs));
      if (openingUs <= startUs) break;
      startUs = openingUs + Math.ceil(this.#pauseUs / 8);
      if (startUs > nowUs) return true;
    }
    if (startUs === plannedUs) return false;
    this.#scene = this.#scene.map((event) => at(event, event.timeUs + startUs - plannedUs));
    this.#lastUs = this.#scene.at(-1)!.timeUs;
    return false;
  }

  #schedule() {
    const { events, afterUs } = this.script.next(this.#lastUs).value;
    const byRateUs = (events.length * 1e6) / this.eventsPerSecond;
    // Uneven like a real bus, from half to one and a half times the mean.
    const unevenness = 0.5 + ((this.#scenes++ * 0.6180339887) % 1);
    this.#pauseUs = Math.max(1, Math.round(afterUs ?? byRateUs * unevenness));
    const startUs = this.#lastUs + this.#pauseUs;
    this.#scene = events.map((event, i) => at(event, startUs + i * STEP_WITHIN_SCENE_US));
    this.#lastUs = this.#scene.at(-1)!.timeUs;
    this.#place = 0;
  }

  /** At full rate the events share the time since the last fetch. */
  #spread(events: Event[], nowUs: number) {
    const stretchUs = nowUs - this.#fetchedUs;
    for (const [i, event] of events.entries()) {
      event.timeUs = this.#fetchedUs + Math.floor((stretchUs * (i + 1)) / events.length);
      event.frameNum = frameAt(event.timeUs);
    }
    this.#fetchedUs = nowUs;
    this.#lastUs = nowUs;
  }
}

function at<Event>(event: Untimed<Event>, timeUs: number) {
  return { ...event, timeUs, frameNum: frameAt(timeUs) } as Event;
}

export function frameAt(timeUs: number) {
  return Math.floor(timeUs * FRAMES_PER_US);
}
