import { flip, shift } from '@floating-ui/dom';
import {
  createContext,
  type ReactNode,
  type RefObject,
  use,
  useEffect,
  useLayoutEffect,
  useReducer,
  useRef,
} from 'react';
import { useStore } from 'zustand';
import type { AudioStream } from '~/shared/audio';
import { AudioFunctionType, RouteTypes, streamTypes } from '~/shared/enums';
import { keepBeside } from '~/ui/kit/base/floating';
import { focusedElement } from '~/ui/kit/base/focus';
import { CvnCheckbox2, CvnIcon2 } from '~/ui/kit/react';
import { setStreamRoute } from '~/ui/state/audio/route-request';
import type { AudioSide, Route } from '~/ui/state/audio/store';
import { findUse, isFedByTone, isHeldByLoopback, ROUTES } from '~/ui/state/audio/uses';
import { createSliceStore } from '~/ui/state/slices';
import styles from './InputControlCell.module.css';
import { isDisabled, type Situation } from './route-boxes';

const { USB, FILE } = RouteTypes;

/** What all rows of a table go by. Rows themselves stay the same while the user works with routes. */
interface TableSituation extends Situation {
  /** The function runs, and its bus too. */
  isActive: boolean;
}

export const RoutesContext = createContext<TableSituation | undefined>(undefined);

/** The one stream of all tables whose routes are unfolded; empty for none. */
const dropdownStore = createSliceStore({ activeDropdownId: '' });

/** Shows which route a stream is on, and unfolds into a list of all. */
export function InputControlCell({ stream }: { stream: AudioStream }) {
  if (stream.type === streamTypes.AUDIO) return <RouteChoice stream={stream} />;
  const isOnBus = [streamTypes.DATA, streamTypes.ETHERNET, streamTypes.MAILBOX].some((type) => type === stream.type);
  if (!isOnBus) return '--';
  return (
    <div className={styles.title}>
      <CvnCheckbox2 size="xs" isDisabled />
      N/A
    </div>
  );
}

function RouteChoice({ stream }: { stream: AudioStream }) {
  const situation = use(RoutesContext)!;
  const { audio, side, isActive } = situation;
  const { functionId: id, streamId, streamHandle, name } = stream;
  const key = `${id}-${side}-${streamId}`;
  const isOpen = useStore(dropdownStore, ({ activeDropdownId }) => activeDropdownId === key) && isActive;
  const title = useRef<HTMLDivElement>(null);
  // A box switches itself at a click. Where that leads to nothing, as on a full route, it has to switch back.
  const [, drawAgain] = useReducer((count) => count + 1, 0);

  function setRoute(route: Route, isOn: boolean) {
    setStreamRoute(id, side, route, { streamId, isOn });
    drawAgain();
  }

  const label = getRouteLabel(stream, audio);
  const isUsed = label !== 'None';
  const isEverywhere = isSource(side) || ROUTES.every(({ route }) => findUse(audio, route, streamId));
  return (
    <>
      <div ref={title} id={`audio-controls-stream-${key}`} className={styles.title}>
        <CvnCheckbox2
          id={`stream-controls-checkbox-${key}`}
          size="xs"
          aria-label={`USB, ${name}`}
          isChecked={isUsed && isEverywhere}
          isIndeterminate={isUsed && !isEverywhere}
          isDisabled={isDisabled(situation, stream, USB) || !isActive || streamHandle === 0}
          onChanged={({ detail }) => setRoute(USB, detail.checked && !findUse(audio, USB, streamId))}
        />
        <button
          type="button"
          aria-expanded={isOpen}
          aria-label={`${label}, routes of ${name}`}
          disabled={!isActive}
          onClick={() => (isOpen ? closeList() : openList(key))}
        >
          <span>{label}</span>
          <CvnIcon2 name={isOpen ? 'chevron-up-s' : 'chevron-down-s'} />
        </button>
      </div>
      {isOpen && (
        <RouteList title={title}>
          <Boxes stream={stream} setRoute={setRoute} />
        </RouteList>
      )}
    </>
  );
}

/** Lies above everything, since the table may have room for a few rows only. */
function RouteList({ title, children }: { title: RefObject<HTMLElement | null>; children: ReactNode }) {
  const list = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    list.current!.showPopover();
    return keepBeside(title.current!, list.current!, { placement: 'bottom-start', middleware: [flip(), shift()] });
  }, [title]);
  useEffect(() => {
    const closeAtEscape = ({ key }: KeyboardEvent) => {
      if (key !== 'Escape') return;
      if (list.current!.contains(document.activeElement)) title.current!.querySelector('button')!.focus();
      closeList();
    };
    /** By keyboard, the next control would have the focus below the list. */
    const closeWhenLeft = ({ target }: FocusEvent) => {
      const isInside = [title, list].some(({ current }) => current!.contains(target as Node));
      if (!isInside && focusedElement()!.matches(':focus-visible')) closeList();
    };
    document.addEventListener('keydown', closeAtEscape);
    document.addEventListener('focusin', closeWhenLeft);
    return () => {
      document.removeEventListener('keydown', closeAtEscape);
      document.removeEventListener('focusin', closeWhenLeft);
    };
  }, [title]);
  return (
    <div ref={list} popover="manual" className={styles.list}>
      {children}
    </div>
  );
}

function Boxes({ stream, setRoute }: { stream: AudioStream; setRoute: (route: Route, isOn: boolean) => void }) {
  const situation = use(RoutesContext)!;
  const { audio, side } = situation;
  const { functionId, streamId } = stream;
  const getId = (box: string) => `stream-controls-${box}-checkbox-${functionId}-${side}-${streamId}`;
  return (
    <>
      {ROUTES.map(({ route, key, label }) => (
        <CvnCheckbox2
          key={key}
          id={getId(key)}
          size="xs"
          label={label}
          isChecked={findUse(audio, route, streamId) !== undefined}
          isDisabled={isDisabled(situation, stream, route)}
          onChanged={({ detail }) => setRoute(route, detail.checked)}
        />
      ))}
      {isSource(side) && (
        <>
          <CvnCheckbox2
            id={getId('testtone')}
            size="xs"
            label="Test Tones"
            isDisabled
            isChecked={isFedByTone(audio, streamId)}
          />
          <CvnCheckbox2
            id={getId('loopback')}
            size="xs"
            label="Loopback"
            isDisabled
            isChecked={isHeldByLoopback(audio, streamId)}
          />
        </>
      )}
    </>
  );
}

function isSource(side: AudioFunctionType) {
  return side === AudioFunctionType.SourceAudioData;
}

/** The route that the analyzer reports first; dots stand for more. */
function getRouteLabel({ streamId, streamUsed }: AudioStream, audio: AudioSide) {
  const isOn = (route: 'USB' | 'Line' | 'SPDIF') => (streamUsed?.[route].Channel.length ?? 0) > 0;
  const uses = [
    { label: 'USB', isUsed: isOn('USB') },
    { label: 'Line', isUsed: isOn('Line') },
    { label: 'SPDIF', isUsed: isOn('SPDIF') },
    { label: 'File', isUsed: findUse(audio, FILE, streamId) },
    { label: 'TestTone', isUsed: isFedByTone(audio, streamId) },
    { label: 'Loopback', isUsed: isHeldByLoopback(audio, streamId) },
  ];
  const label = uses.find(({ isUsed }) => isUsed)?.label ?? 'None';
  const hasMore = ROUTES.filter(({ route }) => findUse(audio, route, streamId)).length > 1;
  return hasMore ? `${label}...` : label;
}

/** One list is open in the whole window. */
function openList(activeDropdownId: string) {
  dropdownStore.setState({ activeDropdownId });
}

export function closeList() {
  openList('');
}

/** Closes the list at a press elsewhere. The user may go on to boxes of other streams while it is open. */
export function closeListAtPress({ target }: PointerEvent) {
  const isForLists = (target as Element).closest(
    `.${styles.list}, cvn-checkbox, [id^="stream-controls-"], [id^="audio-controls-stream-"]`,
  );
  if (!isForLists) closeList();
}
