import { useState } from 'react';
import { useStore } from 'zustand';
import { AudioFunctionType, FunctionId, PersonalityModule } from '~/shared/enums';
import { getSidebarIdName, isMonitor } from '~/shared/names';
import { SinkInfoDialog } from '~/ui/audio/channels/SinkInfoDialog';
import { SourceInfoDialog } from '~/ui/audio/channels/SourceInfoDialog';
import { useIsOnBus } from '~/ui/audio/function';
import { CvnModalWrapper, VexaModal, VexaModalFooter, VexaModalHeader } from '~/ui/common/modal';
import { Tab, TabGroup, TabPane } from '~/ui/common/tabs';
import { CvnButton2 } from '~/ui/kit/react';
import { projectStore } from '~/ui/state/project/store';
import styles from './StreamInfoDialog.module.css';
import { SummaryStreamTable } from './SummaryStreamTable';

const { BusMonitor, Emulator1, Emulator2 } = FunctionId;
const { SinkAudioData, SourceAudioData } = AudioFunctionType;

const FUNCTIONS = [
  { id: BusMonitor, feature: 'monitor', pm: PersonalityModule.PM1 },
  { id: Emulator1, feature: 'emulator1', pm: PersonalityModule.PM1 },
  { id: Emulator2, feature: 'emulator2', pm: PersonalityModule.PM2 },
] as const;

interface Place {
  id: FunctionId;
  side: AudioFunctionType;
}

/** What all audio streams of the project are used for. */
export function StreamInfoDialog({ functionID, onClose }: { functionID: FunctionId; onClose: () => void }) {
  const { activeFeatures, analyzerType } = useStore(projectStore, ({ projectState }) => projectState);
  const [shownTab, setShownTab] = useState(String(functionID));
  const [edited, setEdited] = useState<Place & { isOpen: boolean }>({
    id: functionID,
    side: SinkAudioData,
    isOpen: false,
  });
  const functions = FUNCTIONS.filter(({ feature }) => activeFeatures[feature]);
  const edit = (place: Place) => setEdited({ ...place, isOpen: true });
  const isEditing = (side: AudioFunctionType) => edited.isOpen && edited.side === side;
  const endEditing = () => setEdited({ ...edited, isOpen: false });
  return (
    <>
      <CvnModalWrapper width="700px" height="600px">
        <VexaModal isOpen density="medium" onModalCloseRequest={onClose}>
          <VexaModalHeader slot="modal-header" density="medium" heading="Audio Interfaces Summary" />
          {functions.length > 0 && (
            <TabGroup onTabSelected={({ detail }) => setShownTab(String(detail))}>
              {functions.map(({ id, pm }) => (
                <Tab key={id} panel={String(id)} size="md" selected={String(id) === shownTab}>
                  {isMonitor(id) ? 'Monitor' : getSidebarIdName(id, analyzerType, pm)}
                </Tab>
              ))}
              {functions.map(({ id }) => (
                <TabPane key={id} slot="panel" name={String(id)}>
                  <div className={styles.streams}>
                    <Streams id={id} side={SinkAudioData} onEdit={edit} />
                    {!isMonitor(id) && <Streams id={id} side={SourceAudioData} onEdit={edit} />}
                  </div>
                </TabPane>
              ))}
            </TabGroup>
          )}
          <VexaModalFooter slot="modal-footer">
            <CvnButton2 kind="primary" onClick={onClose}>
              Close
            </CvnButton2>
          </VexaModalFooter>
        </VexaModal>
      </CvnModalWrapper>
      <SinkInfoDialog functionId={edited.id} open={isEditing(SinkAudioData)} onClose={endEditing} />
      <SourceInfoDialog functionId={edited.id} open={isEditing(SourceAudioData)} onClose={endEditing} />
    </>
  );
}

function Streams({ id, side, onEdit }: Place & { onEdit: (place: Place) => void }) {
  const isActive = useIsOnBus(id);
  const kind = isMonitor(id) ? 'Monitor' : side === SinkAudioData ? 'Sink' : 'Source';
  return (
    <>
      <div className={styles.title}>
        <h3>{kind} Streams</h3>
        <CvnButton2 kind="tertiary" size="xs" isDisabled={!isActive} onClick={() => onEdit({ id, side })}>
          Edit channel numbers
        </CvnButton2>
      </div>
      <div className={isMonitor(id) ? styles.onlyTable : styles.table}>
        <SummaryStreamTable id={id} side={side} />
      </div>
    </>
  );
}
