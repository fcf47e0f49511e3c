/** How far an update is, of the application or of the firmware. */
export enum UpdateState {
  /** Nothing was checked yet. */
  Unknown = 0,
  Checking = 1,
  UpdateAvailable = 2,
  UpdateDownloaded = 3,
  UpdateDownloading = 4,
  UpdateNotAvailable = 5,
  /** The analyzer runs newer firmware than the application brings along. */
  UpdateRollbackAvailable = 6,
  /** The last step failed, or there is nothing to compare. */
  Error = 7,
}
