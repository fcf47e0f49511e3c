/**
 * What the page still has to do when the application ends, and the channel on which it reports each piece as finished.
 * The host holds the window open until then.
 */
export const QUIT_WORK_DONE = 'quit-work-done';

/** `device`: the analyzer is disconnected (after `APP_QUIT_DEVICE`). `project`: the save question is settled (after `APP_QUIT`). */
export type QuitWork = 'device' | 'project';
