import { join } from 'node:path';
import { createLogger, format, type Logger, transports } from 'winston';
import { getErrorMessage } from '~/node/error-message';
import { makeWritableFolder } from '~/node/make-folder';
import { expectAnswer } from '~/node/silent-folders';
import type { Preferences } from '~/shared/preferences';
import { LogFile } from './log-file';
import type { Settings } from './settings';

export type LogLevel = 'error' | 'warn' | 'info' | 'verbose' | 'debug' | 'silly';

/** File level by `tracingLevel`; everything above is "silly". At 0 the file stays silent. */
const FILE_LEVELS: readonly LogLevel[] = ['debug', 'error', 'warn', 'info', 'verbose', 'debug', 'debug'];

export const LINE = format.combine(
  format.timestamp({ format: 'YYYY-MM-DD HH:mm:ss' }),
  format.printf(({ timestamp, level, message }) => `${timestamp} [${level}] ${message}`),
);

/** Outputs with these settings also record failures that nothing else in the host handles. */
const UNHANDLED_FAILURES = { handleExceptions: true, handleRejections: true };

/** The application's log: the host's own lines, those of the window's page and the output of the services. */
export class HostLog {
  #logger: Logger | undefined;
  #file: LogFile | undefined;
  #finalAnalyzerPortChosen = false;

  constructor(
    private readonly settings: Settings,
    /** Takes the log when the preferences name no folder, or one that can't be written. */
    private readonly defaultFolder: string,
  ) {}

  /** Dropped while no log has been built. */
  write(level: LogLevel, text: string) {
    this.#logger?.log(level, text);
  }

  info(text: string) {
    this.write('info', text);
  }

  getPreferencesAndSetupLogger() {
    try {
      this.setupLogger(this.settings.read('preferences') as Partial<Preferences>);
    } catch (error) {
      console.error('The preferences could not be read:', getErrorMessage(error));
    }
  }

  /** From now on the file carries the port, so that instances on different ports never share one. */
  portHasBeenChosen() {
    this.#finalAnalyzerPortChosen = true;
    this.getPreferencesAndSetupLogger();
  }

  setupLogger({ tracingLevel, tracingLogDirectory }: Partial<Preferences>) {
    const former = this.#logger;
    const fileName = this.#fileName();
    this.#file = new LogFile(this.#findFolder(tracingLogDirectory).then((folder) => join(folder, fileName)));
    former?.once('finish', () => former.close()).end();
    this.#logger = createLogger({
      levels: { error: 0, warn: 1, info: 2, verbose: 3, debug: 4, silly: 5 },
      exitOnError: false, // the services and the user's project depend on the host
      transports: [
        new transports.Stream({
          stream: this.#file,
          level: tracingLevel === undefined ? 'debug' : (FILE_LEVELS[tracingLevel] ?? 'silly'),
          silent: tracingLevel === 0,
          format: LINE,
          ...UNHANDLED_FAILURES,
        }),
        new transports.Console({
          level: 'debug',
          format: format.combine(format.colorize(), LINE),
          ...UNHANDLED_FAILURES,
        }),
      ],
    });
  }

  /** Completes when every line is in the file. */
  async end() {
    const logger = this.#logger;
    const file = this.#file;
    if (!logger || !file) return;
    await new Promise<void>((resolve) => void logger.once('finish', resolve).end());
    await new Promise<void>((resolve) => void file.end(resolve));
  }

  #fileName() {
    return this.#finalAnalyzerPortChosen
      ? `vexa-analyzer-studio-${process.env.VEXA_ANALYZER_PORT}-ui.txt`
      : 'vexa-analyzer-studio-startup-log-ui.txt';
  }

  async #findFolder(folder: string | undefined) {
    if (!folder) return this.defaultFolder;
    try {
      await expectAnswer(folder);
      makeWritableFolder(folder);
      return folder;
    } catch (error) {
      console.error(`The log goes to ${this.defaultFolder}, since ${folder} can't be written:`, getErrorMessage(error));
      return this.defaultFolder;
    }
  }
}
