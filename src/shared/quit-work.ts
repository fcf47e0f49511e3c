/**
 * What the page still has to do when the application ends, and the channel on which it reports each piece as finished.
 * The host holds the window open until then.
 */
export const QUIT_WORK_DONE = 'quit-work-done';

/** `project`: the save question is settled (after `APP_QUIT`). `device`: the analyzer is disconnected (after `APP_QUIT_DEVICE`). */
export type QuitWork = 'project' | 'device';

/** Sent every second or so by a page whose work takes long, or the host would take it for hung. */
export const QUIT_WORK_GOES_ON = 'quit-work-goes-on';

/** The page reports it in place of its finished work when the user would rather go on: nothing closes. */
export const QUIT_REFUSED = 'quit-refused';
