import { useEffect, useState } from 'react';
import { FunctionId, LogLevels } from '~/shared/enums';
import { listenToHub } from '~/ui/bridge/listen';
import { Input } from '~/ui/common/form';
import { useDevice } from '~/ui/state/device/store';
import { changeSession } from '~/ui/state/monitor/standalone';
import { monitorStore, useMonitorConnectedStatus, useStandalone } from '~/ui/state/monitor/store';
import { report } from '~/ui/state/report';
import styles from './standalone.module.css';

/** Where the playback of a session begins, and where it stands. */
export function StandaloneTime() {
  const { sessions, currSession } = useStandalone().standalone;
  const { isCapturing } = useMonitorConnectedStatus().monitorConnectedStatus;
  const { isConnected } = useDevice().deviceState;
  const [typed, setTyped] = useState(String(currSession.time));
  useEffect(() => listenToHub({ VEXA_ANALYZER_BMSA_TIME_FOUND: followPlayback }), []);

  if (!isConnected || !currSession.enabled) return null;
  const durationMs = sessions[currSession.sessionNum] ?? 0;
  const { time, timeError } = currSession;
  // "000" means 0 too, and may be on its way from "1000" to "2000".
  const isAsTyped = timeError || readTime(typed) === time;
  return (
    <div className={styles.time}>
      <label htmlFor="standalone-time">Standalone Time(ms):</label>
      {isCapturing ? (
        <output id="standalone-time">
          {time}/{durationMs}
        </output>
      ) : (
        <Input
          id="standalone-time"
          className={styles.timeField}
          value={isAsTyped ? typed : time}
          aria-invalid={timeError}
          onChange={({ target }) => {
            setTyped(target.value);
            setTime(target.value, durationMs);
          }}
          onBlur={() => timeError || setTyped(String(time))}
        />
      )}
    </div>
  );
}

/** Only a time inside the session is taken over; any other is marked, and the playback waits for a better one. */
function setTime(text: string, durationMs: number) {
  const time = readTime(text);
  const isUsable = time <= durationMs;
  changeSession({ timeError: !isUsable, ...(isUsable && { time }) });
}

function readTime(text: string) {
  return /^\d+$/.test(text.trim()) ? Number(text) : Number.NaN;
}

/** The analyzer gives the time while it plays, and 0 at the end. */
function followPlayback(time: number) {
  const isAtEnd = time === 0 && monitorStore.getState().standalone.currSession.time !== 0;
  if (isAtEnd) report(FunctionId.BusMonitor, LogLevels.INFO, 'Reached end of standalone session', { notice: true });
  changeSession({ time });
}
