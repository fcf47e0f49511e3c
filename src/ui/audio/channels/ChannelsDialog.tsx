import { type ReactNode, useState } from 'react';
import type { FunctionId } from '~/shared/enums';
import { ConfirmationDialog } from '~/ui/common/ConfirmationDialog';
import { CvnModalWrapper, VexaModal, VexaModalFooter, VexaModalHeader } from '~/ui/common/modal';
import { CvnButton2, CvnSegmentedButton2, CvnSegmentedControl2, CvnTag2 } from '~/ui/kit/react';
import type { Route } from '~/ui/state/audio/store';
import styles from './channels.module.css';

/** What the dialogs of both sides are given. */
export interface ChannelsProperties {
  functionId: FunctionId;
  open: boolean;
  onClose: () => void;
  /** Shown first; the line route if nothing is given. */
  preselectRoute?: Route;
}

interface ChannelsDialogProperties<Shown extends number | string> {
  /** Of all element ids in the dialog, together with the function. */
  idPrefix: string;
  id: FunctionId;
  heading: string;
  height: string;
  routes: readonly { route: Shown; label: string }[];
  shownRoute: Shown;
  /** Called when nothing on the shown route can get lost, or when the user gives it up. */
  onRouteChange: (route: Shown) => void;
  /** The shown route has changes that were not applied. */
  isDirty: boolean;
  message: string;
  isError: boolean;
  /** In front of the buttons. */
  hint?: ReactNode;
  /** The stressed answer when changes are about to get lost. */
  primaryAnswer: 'Discard' | 'Keep Editing';
  canApply: boolean;
  onApply: () => void;
  onClose: () => void;
  /** What the shown route has to edit. */
  children: ReactNode;
}

/** Shows one route at a time, and asks before anything that would throw away changes of it. */
export function ChannelsDialog<Shown extends number | string>(dialog: ChannelsDialogProperties<Shown>) {
  const { idPrefix, id, shownRoute, isDirty, primaryAnswer } = dialog;
  const [exit, setExit] = useState<{ route?: Shown }>();
  const stay = () => setExit(undefined);

  function leave({ route }: { route?: Shown }) {
    stay();
    if (route === undefined) dialog.onClose();
    else dialog.onRouteChange(route);
  }

  const request = isDirty ? setExit : leave;
  const answers = {
    Discard: () => exit && leave(exit),
    'Keep Editing': stay,
  };
  const secondaryAnswer = primaryAnswer === 'Discard' ? 'Keep Editing' : 'Discard';
  const way = exit?.route === undefined ? 'close' : 'switch';
  return (
    <>
      <CvnModalWrapper width="600px" height={dialog.height}>
        <VexaModal id={`${idPrefix}-dialog-${id}`} isOpen density="medium" onModalCloseRequest={() => request({})}>
          <VexaModalHeader slot="modal-header" density="medium" heading={dialog.heading} />
          <div className={styles.routes}>
            <span>Audio Interfaces:</span>
            <CvnSegmentedControl2
              id={`${idPrefix}-audio-controls-selection-${id}`}
              aria-label="Audio Interfaces"
              isFullWidth
              value={String(shownRoute)}
              onSegmentChanged={({ detail }) =>
                request(dialog.routes.find(({ route }) => String(route) === detail.value)!)
              }
            >
              {dialog.routes.map(({ route, label }) => (
                <CvnSegmentedButton2 key={route} size="xs" value={String(route)}>
                  {label}
                </CvnSegmentedButton2>
              ))}
            </CvnSegmentedControl2>
          </div>
          <CvnTagInfoWarning message={dialog.message} status={dialog.isError ? 'error' : 'info'} />
          {dialog.children}
          <VexaModalFooter slot="modal-footer">
            {dialog.hint}
            <CvnButton2 id={`${idPrefix}-close-button-${id}`} kind="secondary" size="sm" onClick={() => request({})}>
              {isDirty ? 'Discard' : 'Close'}
            </CvnButton2>
            <CvnButton2
              id={`${idPrefix}-apply-${id}`}
              kind="primary"
              size="sm"
              isDisabled={!dialog.canApply}
              onClick={dialog.onApply}
            >
              Apply
            </CvnButton2>
          </VexaModalFooter>
        </VexaModal>
      </CvnModalWrapper>
      <ConfirmationDialog
        open={exit !== undefined}
        titleText="Unsaved Changes"
        confirmationText="There are unsaved changes in the current audio interface."
        confirmationSubText={`Do you want to discard these changes and ${way}?`}
        primaryButtonText={primaryAnswer}
        secondaryButtonText={secondaryAnswer}
        onPrimaryAction={answers[primaryAnswer]}
        onSecondaryAction={answers[secondaryAnswer]}
        onDismiss={stay}
      />
    </>
  );
}

function CvnTagInfoWarning({ message, status }: { message: string; status: 'info' | 'error' }) {
  return (
    <CvnTag2
      className={styles.tag}
      role="status"
      isFullWidth
      emphasis="subtle"
      size="md"
      withIcon={false}
      status={status}
    >
      {message}
    </CvnTag2>
  );
}

/** Stands where the route would have a table. */
export function TablePlaceholder({ message }: { message: string }) {
  return <div className={styles.message}>{message}</div>;
}
