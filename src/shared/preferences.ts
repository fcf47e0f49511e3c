/** The user's settings, kept by the host as one JSON object. Fields that a later version added are carried along. */
export interface Preferences {
  schema: number;
  /** True once the settings have been loaded at the start of the application. */
  loaded: boolean;
  /** "light" or "dark". */
  theme: string;
  /** Detail of the SDK trace and of the window's log, 0 to 9; 0 silences the log file. */
  tracingLevel: number;
  /** Folder of the SDK trace, of the window's log and of the event database. */
  tracingLogDirectory: string;
  fileExportDirectory: string;
  /** Stored with this spelling. */
  sdkExportdirectory: string;
  /** ".csv" or ".json". */
  fileExportFormat: string;
  checkForUpdates: boolean;
  /** Begin an empty SDK trace at each start of the application. */
  clearLogAtStart: boolean;
  /** Analyzers on the network: host name or address, with or without a colon and a port. */
  ipAddress: string[];
}
