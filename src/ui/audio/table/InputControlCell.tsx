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
import { CvnCheckbox2, CvnIcon2 } from '~/ui/kit/react';
import type { AudioControlsStatus } from '~/ui/state/audio/controls-status';
import { dropdownStore } from '~/ui/state/audio/function-state';
import styles from './InputControlCell.module.css';
import { type getRouteBoxes, isFedByLoopback, type OfferedRoute, ROUTES } from './route-boxes';
import { setStreamRoute } from './route-click';

const { SPDIF, USB } = RouteTypes;

/** What all rows of a table go by. Rows themselves stay the same while the user works with routes. */
interface TableRoutes extends ReturnType<typeof getRouteBoxes> {
  controls: AudioControlsStatus;
  /** The function runs, and its bus too. */
  isActive: boolean;
  isSpdifAvailable: boolean;
}

export const RoutesContext = createContext<TableRoutes | undefined>(undefined);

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
  const { controlChecked, controlDisable, controls, isActive } = use(RoutesContext)!;
  const { functionId: id, audioFunctionId: direction, streamId, streamHandle, name } = stream;
  const key = `${id}-${direction}-${streamId}`;
  const isOpen = useStore(dropdownStore, ({ activeDropdownId }) => activeDropdownId === key) && isActive;
  const title = useRef<HTMLDivElement>(null);
  // A box switches itself at a click. Where that leads to nothing, as on a full route, it has to switch back.
  const [, drawAgain] = useReducer((count) => count + 1, 0);

  function setRoute(route: OfferedRoute, isOn: boolean) {
    setStreamRoute({ id, direction, streamId, name }, route, isOn);
    drawAgain();
  }

  const label = getRouteLabel(stream, controls);
  const isUsed = label !== 'None';
  const isEverywhere = isSource(stream) || controlChecked.every((streams) => streams.has(streamId));
  return (
    <>
      <div ref={title} id={`audio-controls-stream-${key}`} className={styles.title}>
        <CvnCheckbox2
          id={`stream-controls-checkbox-${key}`}
          size="xs"
          aria-label={`USB, ${name}`}
          isChecked={isUsed && isEverywhere}
          isIndeterminate={isUsed && !isEverywhere}
          isDisabled={controlDisable[USB].has(streamId) || !isActive || streamHandle === 0}
          onChanged={({ detail }) => setRoute(USB, detail.checked && !controlChecked[USB].has(streamId))}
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
      if (key === 'Escape') closeList();
    };
    document.addEventListener('keydown', closeAtEscape);
    return () => document.removeEventListener('keydown', closeAtEscape);
  }, []);
  return (
    <div ref={list} popover="manual" className={styles.list}>
      {children}
    </div>
  );
}

function Boxes({ stream, setRoute }: { stream: AudioStream; setRoute: (route: OfferedRoute, isOn: boolean) => void }) {
  const { controlChecked, controlDisable, controls, isSpdifAvailable } = use(RoutesContext)!;
  const { functionId, audioFunctionId, streamId } = stream;
  const getId = (box: string) => `stream-controls-${box}-checkbox-${functionId}-${audioFunctionId}-${streamId}`;
  return (
    <>
      {ROUTES.map(({ route, key, label }) => (
        <CvnCheckbox2
          key={key}
          id={getId(key)}
          size="xs"
          label={label}
          isChecked={controlChecked[route].has(streamId)}
          isDisabled={controlDisable[route].has(streamId) || (route === SPDIF && !isSpdifAvailable)}
          onChanged={({ detail }) => setRoute(route, detail.checked)}
        />
      ))}
      {isSource(stream) && (
        <>
          <CvnCheckbox2
            id={getId('testtone')}
            size="xs"
            label="Test Tones"
            isDisabled
            isChecked={controls.isToneEnabled(streamId)}
          />
          <CvnCheckbox2
            id={getId('loopback')}
            size="xs"
            label="Loopback"
            isDisabled
            isChecked={isFedByLoopback(controls, streamId)}
          />
        </>
      )}
    </>
  );
}

function isSource({ audioFunctionId }: AudioStream) {
  return audioFunctionId === AudioFunctionType.SourceAudioData;
}

/** The route that the analyzer reports first; dots stand for more. */
function getRouteLabel({ streamId, streamUsed }: AudioStream, controls: AudioControlsStatus) {
  const isOn = (route: 'USB' | 'Line' | 'SPDIF') => (streamUsed?.[route].Channel.length ?? 0) > 0;
  const uses = [
    { label: 'USB', isUsed: isOn('USB') },
    { label: 'Line', isUsed: isOn('Line') },
    { label: 'SPDIF', isUsed: isOn('SPDIF') },
    { label: 'File', isUsed: controls.getFileCheckedSelectedStreams().some((each) => each.streamId === streamId) },
    { label: 'TestTone', isUsed: controls.isToneEnabled(streamId) },
    { label: 'Loopback', isUsed: isFedByLoopback(controls, streamId) },
  ];
  const label = uses.find(({ isUsed }) => isUsed)?.label ?? 'None';
  return controls.getNumSelectedControl(streamId) > 1 ? `${label}...` : label;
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
