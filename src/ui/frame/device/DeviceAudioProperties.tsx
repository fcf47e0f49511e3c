import { produce } from 'immer';
import { type ReactNode, useState } from 'react';
import { WAV_SAMPLE_RATE_48KHZ, WAV_SAMPLE_RATE_96KHZ } from '~/shared/constants';
import type { AudioProps } from '~/shared/device';
import type { ResetAction } from '~/shared/enums';
import { RadioGroup } from '~/ui/common/RadioGroup';
import { checkAnyPendingChanges, getWantedAudioProps } from '~/ui/state/device/audio-props';
import { isProjectFor } from '~/ui/state/device/device-status';
import { setAudioProps } from '~/ui/state/device/requests';
import { useDevice } from '~/ui/state/device/store';
import { defaultDeviceProjectInfo } from '~/ui/state/project/defaults';
import { useProject } from '~/ui/state/project/store';
import { Line, Lines, PropertiesDialog } from './properties';
import styles from './properties.module.css';

const usbResolutionOptions = [
  { value: '16', label: '16-bit' },
  { value: '32', label: '32-bit' },
];
const sampleRateOptions = [
  { value: String(WAV_SAMPLE_RATE_48KHZ), label: '48 kHz' },
  { value: String(WAV_SAMPLE_RATE_96KHZ), label: '96 kHz' },
];

const CONNECTED = 'Connected Device Settings';

/** The audio properties that the analyzer has, and those that it will have after its next reset. */
export function DeviceAudioProperties({ onClose }: { onClose: () => void }) {
  const { isProjectOpen, projectState, setProjectState } = useProject();
  const { deviceState } = useDevice();
  const { audioProps } = deviceState;
  const wanted = getWantedAudioProps(deviceState, { isProjectOpen, projectState });
  const isPending = checkAnyPendingChanges(wanted, audioProps);

  const [chosen, setChosen] = useState<AudioProps>(() => ({
    sampleRateHz: (isPending ? wanted.sampleRate : audioProps.sampleRateHz) || defaultDeviceProjectInfo.sampleRate,
    usbResolution:
      (isPending ? wanted.usbResolution : audioProps.usbResolution) || defaultDeviceProjectInfo.usbResolution,
  }));
  const { sampleRateHz, usbResolution } = chosen;
  const isNew =
    (sampleRateHz !== audioProps.sampleRateHz && sampleRateHz !== wanted.sampleRate) ||
    (usbResolution !== audioProps.usbResolution && usbResolution !== wanted.usbResolution);

  function save(reset: ResetAction) {
    const isChanged = sampleRateHz !== wanted.sampleRate || usbResolution !== wanted.usbResolution;
    if (isChanged && isProjectFor(deviceState, projectState)) {
      setProjectState(
        produce((project) => {
          Object.assign(project.deviceProjectInfo, { sampleRate: sampleRateHz, usbResolution });
        }),
      );
    }
    setAudioProps(chosen, reset);
    onClose();
  }

  return (
    <PropertiesDialog
      heading="Audio Settings"
      isPending={isPending}
      connectedTitle={CONNECTED}
      connected={<AudioLines props={audioProps} />}
      pending={<AudioLines props={chosen} />}
      settings={
        <div className={styles.settings}>
          {!isPending && <h3>{CONNECTED}</h3>}
          <Choice label="USB Resolution:">
            <RadioGroup
              id="audio-usb-resolution"
              options={usbResolutionOptions}
              optionsContainerStyle={{ gap: 30 }}
              value={String(usbResolution)}
              onValueChanged={(value) => setChosen((latest) => ({ ...latest, usbResolution: Number(value) }))}
            />
          </Choice>
          <Choice label="Sample Rate:">
            <RadioGroup
              id="audio-sample-rate"
              options={sampleRateOptions}
              optionsContainerStyle={{ gap: 30 }}
              value={String(sampleRateHz)}
              onValueChanged={(value) => setChosen((latest) => ({ ...latest, sampleRateHz: Number(value) }))}
            />
          </Choice>
        </div>
      }
      canSave={isPending || isNew}
      onSave={save}
      onClose={onClose}
    />
  );
}

function Choice({ label, children }: { label: string; children: ReactNode }) {
  return (
    <div>
      <div className={styles.label}>{label}</div>
      {children}
    </div>
  );
}

function AudioLines({ props: { usbResolution, sampleRateHz } }: { props: AudioProps }) {
  return (
    <Lines>
      <Line label="USB Resolution:">{usbResolution}-bit</Line>
      <Line label="Sample Rate:">{sampleRateHz / 1000} kHz</Line>
    </Lines>
  );
}
