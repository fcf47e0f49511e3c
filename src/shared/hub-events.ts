import type { HubReports } from './hub-reports';
import type { HubAcknowledgements, HubRequests } from './hub-requests';
import type { HubMessageKey, hubMessages } from './messages';

/**
 * The events of the hub with their arguments, for both ends of the connection:
 * `Server<ClientToHubEvents, HubToClientEvents>` and `Socket<HubToClientEvents, ClientToHubEvents>`.
 * Code names an event by its key, as in `emit(ipcMessage.VEXA_ANALYZER_DEVICE_FIND)`.
 */

export type { HubAcknowledgements, HubReports, HubRequests };

/** What a client may say about itself when it connects (`auth`). */
export interface HubClientInfo {
  role?: 'event-database' | 'rest-api' | 'window';
}

/** By key; does not compile while an event of the message table has no arguments. */
export type HubArguments = Pick<HubRequests & HubReports, HubMessageKey>;

export type ClientToHubEvents = {
  [Key in keyof HubRequests as (typeof hubMessages)[Key]]: (
    ...args: Key extends keyof HubAcknowledgements
      ? [...HubRequests[Key], acknowledge?: (answer: HubAcknowledgements[Key]) => void]
      : HubRequests[Key]
  ) => void;
};

export type HubToClientEvents = {
  [Key in keyof HubReports as (typeof hubMessages)[Key]]: (...args: HubReports[Key]) => void;
};
