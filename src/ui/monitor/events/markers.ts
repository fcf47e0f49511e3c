import type { CellClassRules } from 'ag-grid-community';
import { NO_EVENT_DATA } from '~/shared/event-markers';
import { tip } from '~/ui/common/events/column-options';
import styles from './markers.module.css';

export function tipOfMessage(message: string) {
  return message === NO_EVENT_DATA ? undefined : tip(message);
}

/** Sets off the times of marker rows. */
export function mark(...messages: string[]): CellClassRules {
  return { [styles.marked!]: ({ data }) => messages.some((message) => data?.message.includes(message)) };
}
