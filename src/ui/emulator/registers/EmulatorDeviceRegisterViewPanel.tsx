import { useLayoutEffect } from 'react';
import { useStore } from 'zustand';
import { EmulatorType, type FunctionId } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { getTransceiverFromPart } from '~/shared/transceivers';
import { socket } from '~/ui/bridge/bridge';
import { getMaximizeAction, renderAction } from '~/ui/common/EventPanelLayout';
import { Panel } from '~/ui/common/panel';
import { Tab, TabGroup, TabPane } from '~/ui/common/tabs';
import { InfoIcon } from '~/ui/common/toolbar';
import { CVNPortalTooltip } from '~/ui/common/tooltips';
import { CvnButton2 } from '~/ui/kit/react';
import { deviceStore } from '~/ui/state/device/store';
import { findFilledGroup } from '~/ui/state/emulator/register-status';
import { getEmulatorSettings, useEmulatorSettings } from '~/ui/state/emulator/settings';
import { changeEmulatorRegister, useEmulatorConnectedStatus, useEmulatorRegister } from '~/ui/state/emulator/store';
import styles from './EmulatorDeviceRegisterViewPanel.module.css';
import { PeriProgramView } from './PeriProgramView';
import { RegisterView } from './RegisterView';
import { SimpleRegisterControls } from './SimpleRegisterControls';

const TABS = ['Regs Emulated Node', 'Regs Any Node', 'I2C Peripherals'];

/** The registers and peripherals that an emulator reaches. */
export function EmulatorDeviceRegisterViewPanel({
  id,
  maximized,
  toggleMaximize,
}: {
  id: FunctionId;
  maximized: boolean;
  toggleMaximize: () => void;
}) {
  const isAnalyzerConnected = useStore(deviceStore, ({ deviceState }) => deviceState.isConnected);
  const isRunning = useEmulatorConnectedStatus(id).isConnected;
  const { tab, model, group, listModel, listGroup } = useEmulatorRegister(id);
  const { emulatorType = EmulatorType.SUB } = useEmulatorSettings(id);

  // The last favorite may have gone, or the part with the most groups.
  useLayoutEffect(() => {
    changeEmulatorRegister(id, {
      group: findFilledGroup(model, group, emulatorType),
      listGroup: findFilledGroup(listModel, listGroup),
    });
  }, [id, model, group, listModel, listGroup, emulatorType]);

  const maximizeId = `emulator-device-config-register-maximize-button-${id}`;
  const maximizeButton = renderAction(getMaximizeAction(maximizeId, maximized, toggleMaximize));
  if (!isAnalyzerConnected || !isRunning) {
    return (
      <Panel>
        {/* Else nobody could get at the log that the run has left. */}
        {maximized && <Panel.Header className={styles.header}>{maximizeButton}</Panel.Header>}
        <p className={styles.hint}>Registers Disabled</p>
      </Panel>
    );
  }
  return (
    <Panel flex>
      <Panel.Header className={styles.header}>
        <TabGroup
          className={styles.tabs}
          onTabSelected={({ detail }) => {
            const index = TABS.findIndex((title) => toPanelName(title) === detail);
            changeEmulatorRegister(id, { tab: index });
          }}
        >
          {TABS.map((title, index) => (
            <Tab key={title} panel={toPanelName(title)} isSelected={index === tab}>
              {title}
            </Tab>
          ))}
          {TABS.map((title) => (
            <TabPane key={title} slot="panel" name={toPanelName(title)} />
          ))}
        </TabGroup>
        <EnableMonitorStreams id={id} />
        {maximizeButton}
      </Panel.Header>
      <Panel.Body className={styles.body}>
        {tab === 0 && <SimpleRegisterControls id={id} />}
        <RegisterView id={id} />
        {tab === 2 && <PeriProgramView id={id} />}
      </Panel.Body>
    </Panel>
  );
}

const toPanelName = (title: string) => title.toLowerCase().replaceAll(' ', '-');

const STREAMS_HELP = 'Enable monitor audio for networks discovered before the monitor started.';

/** For main nodes of the first generation. */
function EnableMonitorStreams({ id }: { id: FunctionId }) {
  const { emulatorType, vexaTransceiver, datFileLocation } = useEmulatorSettings(id);
  if (emulatorType !== EmulatorType.MAIN || !getTransceiverFromPart(vexaTransceiver).hotAttachEn) return null;
  return (
    <>
      <InfoIcon id="emulator-enable-monitor-streams-info" />
      <CVNPortalTooltip triggerId="emulator-enable-monitor-streams-info" placement="bottom-start">
        {STREAMS_HELP}
      </CVNPortalTooltip>
      <CvnButton2
        id={`emulator-main-hot-attach-button-${id}`}
        title={STREAMS_HELP}
        kind="tertiary"
        size="sm"
        isDisabled={!datFileLocation}
        onClick={() => socket.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_MAIN_HOTATTACH, id, getEmulatorSettings(id))}
      >
        Enable Monitor Streams
      </CvnButton2>
    </>
  );
}
