import type { ReactNode } from 'react';
import type { ButtonKind } from '~/ui/kit/button/button';
import { CvnButton2, CvnIcon2, CvnTag2, CvnToggleButton2 } from '~/ui/kit/react';
import styles from './EventPanelLayout.module.css';
import { PanelTitle } from './layout';
import { Panel } from './panel';
import { CvnButtonBadge } from './toolbar';

interface ActionLooks {
  id: string;
  title: string;
  icon: string;
  disabled?: boolean;
}

export type EventPanelAction = ActionLooks &
  (
    | { type: 'button'; kind?: ButtonKind; onClick: () => void }
    | { type: 'toggle'; active?: boolean; badgeCount?: number; onToggle: () => void }
  );

/**
 * The frame of every table of events: title and actions above it, filters or the like beside it. The table is made anew when
 * the side panel comes or goes.
 */
export function EventPanelLayout({
  title,
  layoutKey,
  actions,
  table,
  sidePanel,
  showSidePanel = false,
  eventsDropped = false,
  eventCount = 0,
  eventType,
  customHeaderContent,
}: {
  title: string;
  layoutKey: string;
  actions: EventPanelAction[];
  table: ReactNode;
  sidePanel?: ReactNode;
  showSidePanel?: boolean;
  /** The table has lost its oldest events. */
  eventsDropped?: boolean;
  eventCount?: number;
  /** What the user calls them. */
  eventType?: string;
  customHeaderContent?: ReactNode;
}) {
  const isDivided = showSidePanel && Boolean(sidePanel);
  return (
    <Panel flex>
      <Panel.Header className={styles.header}>
        <PanelTitle>{title}</PanelTitle>
        {customHeaderContent}
        <div className={styles.actions}>{actions.map(renderAction)}</div>
      </Panel.Header>
      <div key={`${layoutKey}-${isDivided ? 'with' : 'without'}-side-panel`} className={styles.content}>
        {eventsDropped && <DroppedEventsMarker eventCount={eventCount} eventType={eventType} />}
        <div className={isDivided ? styles.divided : styles.single}>
          <Panel.Body>{table}</Panel.Body>
          {isDivided && <Panel.Body>{sidePanel}</Panel.Body>}
        </div>
      </div>
    </Panel>
  );
}

export function renderAction(action: EventPanelAction) {
  const { id, title, icon, disabled } = action;
  const looks = { id, title, isDisabled: disabled, isIconOnly: true, size: 'sm' as const };
  const picture = <CvnIcon2 name={icon} role="img" aria-label={title} />;
  if (action.type === 'button') {
    return (
      <CvnButton2 key={id} {...looks} kind={action.kind ?? 'ghost'} onClick={action.onClick}>
        {picture}
      </CvnButton2>
    );
  }
  return (
    <CvnToggleButton2 key={id} {...looks} isActive={action.active} onToggled={action.onToggle}>
      <CvnButtonBadge badgeNumber={action.badgeCount ?? 0} />
      {picture}
    </CvnToggleButton2>
  );
}

/** Lets a panel take the whole page, and gives the others their place back. */
export function getMaximizeAction(id: string, maximized: boolean, toggleMaximize: () => void): EventPanelAction {
  return {
    type: 'button',
    id,
    title: maximized ? 'Restore panel' : 'Maximize panel',
    icon: maximized ? 'fullscreen-exit-m' : 'fullscreen-m',
    kind: maximized ? 'secondary' : 'ghost',
    onClick: toggleMaximize,
  };
}

/** Kept, since making one takes longer than all else that is drawn here. */
const wholeNumber = new Intl.NumberFormat();

function DroppedEventsMarker({ eventCount, eventType = 'events' }: { eventCount: number; eventType?: string }) {
  return (
    <div className={styles.dropped}>
      <CvnTag2 isFullWidth emphasis="subtle" size="md" status="warning" iconName="warning-m">
        <span>
          <b>Buffer Limit Reached:</b> Showing most recent {wholeNumber.format(eventCount)} {eventType} in memory. Older
          events removed from table but preserved in database for export.
        </span>
      </CvnTag2>
    </div>
  );
}
