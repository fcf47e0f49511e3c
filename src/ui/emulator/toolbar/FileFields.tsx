import type { EmulatorRequest } from '~/shared/emulator';
import { EmulatorType, type FunctionId } from '~/shared/enums';
import { chooseStartFile } from '~/ui/common/start/choose-file';
import { FileField } from '~/ui/common/start/FileField';
import { getEmulatorSettings, updateEmulatorSettings } from '~/ui/state/emulator/settings';
import { locateFile } from '~/ui/state/project/locate-file';
import { type ChosenFile, getValidFileExtensions, type NetworkFile } from './files';

interface FieldProperties<File> {
  id: FunctionId;
  settings: EmulatorRequest;
  file: File;
  isDisabled: boolean;
}

export function NetworkFileField({ id, settings, file, isDisabled }: FieldProperties<NetworkFile>) {
  const { datFileLocation = '', vexaTransceiver, emulatorType } = settings;
  const isMain = emulatorType === EmulatorType.MAIN;
  const optional = isMain ? '' : 'Optional ';
  const take = (path: string) => takePath(id, 'datFileLocation', path, file);

  async function browse() {
    const path = await chooseStartFile(id, 'select-network-config', {
      title: 'Select network config file',
      filters: [{ name: 'Network config file', extensions: getValidFileExtensions(vexaTransceiver) }],
      properties: ['openFile'],
    });
    if (path) take(path);
  }

  return (
    <FileField
      id="emulator-network-file"
      path={datFileLocation}
      placeholder={isMain ? 'Network config file...' : 'Optional network config file...'}
      info={`${optional}Bus Config file exported from Tessaplan /Tessaplan+ that describes the complete Vexa network. Refer to the Tessaplan / Tessaplan+ for Vexa user guide for more details.`}
      hasError={(isMain || datFileLocation !== '') && (!file.isUsable || file.error !== '')}
      isDisabled={isDisabled}
      browse={{
        title: 'Select a network configuration file.',
        kind: isMain ? 'secondary' : 'ghost',
        onClick: browse,
      }}
      onCvnInput={({ detail }) => take(detail.value)}
    />
  );
}

export function RegisterFileField({ id, settings, file, isDisabled }: FieldProperties<ChosenFile>) {
  const { regsFileLocation = '' } = settings;
  const take = (path: string) => takePath(id, 'regsFileLocation', path, file);

  async function browse() {
    const options = {
      title: 'Select the optional register writes file',
      filters: [{ name: 'Open file as type', extensions: ['json', 'xml'] }],
      properties: ['openFile' as const],
      defaultPath: file.path,
    };
    const path = await chooseStartFile(id, `emulator-device-${id}`, options);
    if (path) take(path);
  }

  return (
    <FileField
      id="emulator-register-file"
      path={regsFileLocation}
      placeholder="Optional register writes file..."
      info="Optional XML/JSON file which specifies registers to be written between emulator connect and start to help discover smart subnodes. Refer to the Tessaplan/Tessaplan+ for XML format."
      hasError={regsFileLocation !== '' && !file.isUsable}
      isDisabled={isDisabled}
      browse={{ title: 'Select a register writes file.', kind: 'ghost', onClick: browse }}
      onCvnInput={({ detail }) => take(detail.value)}
    />
  );
}

function takePath(id: FunctionId, field: 'datFileLocation' | 'regsFileLocation', path: string, file: ChosenFile) {
  updateEmulatorSettings(id, { [field]: path });
  // The same file, perhaps written in another way: its content may be another one now.
  if (locateFile(path, getEmulatorSettings(id).projectBasePath ?? '') === file.path) file.judgeAgain();
}
