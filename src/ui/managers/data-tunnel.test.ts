import { afterAll, beforeEach, describe, expect, it, onTestFinished } from 'vitest';
import { FunctionId, InOutType } from '~/shared/enums';
import { getTransceiverFromPart, PartNumber } from '~/shared/transceivers';
import { hub } from '~/ui/bridge/bridge.fake';
import { takeNotices } from '~/ui/notices/notices.fake';
import { getResponderControl, NO_PROGRESS } from '~/ui/state/emulator/data-tunnel-status';
import { startOwnerTransfer, stopOwnerTransfer, toggleResponderRecording } from '~/ui/state/emulator/spi-tunnel';
import {
  changeEmulatorDataTunnels,
  changeEmulatorStatus,
  emulatorStore,
  getEmulatorDataTunnels,
} from '~/ui/state/emulator/store';
import { defaultProjectState } from '~/ui/state/project/defaults';
import { addProjectPaths } from '~/ui/state/project/loading';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { startDataTunnel } from './data-tunnel';

const { Emulator1, Emulator2 } = FunctionId;
const id = Emulator2;
afterAll(startDataTunnel());

beforeEach(() => {
  resetStore(emulatorStore);
  hub.forget();
  takeNotices();
});

const tunnel = (of = id) => getEmulatorDataTunnels(of);
const progress = { total: 512, transferred: 256, percent: 50, remaining: 256 };
const sent = (received: string, outputType = InOutType.TEXT) =>
  hub.emit('VEXA_ANALYZER_EMULATOR_SPI_OWNER_TRANSACTION', { id, progress, received, outputType, now: '' });
const finished = (rc = 0, err = '') => hub.emit('VEXA_ANALYZER_EMULATOR_SPI_OWNER_FINISHED', { rc, id, progress, err });

it('has files with a relative name beside the project, and shows where', () => {
  onTestFinished(() => resetStore(projectStore));
  projectStore.setState({ projectState: addProjectPaths(defaultProjectState, '/projects/car.vexaproj') });
  changeEmulatorDataTunnels(id, { inFileName: 'sent.dat', outFileName: 'received.dat' });
  startOwnerTransfer(id);
  changeEmulatorDataTunnels(Emulator1, { outFileName: 'received.dat' });
  toggleResponderRecording(Emulator1);

  const files = { inFileName: '/projects/sent.dat', outFileName: '/projects/received.dat' };
  expect(hub.sent('VEXA_ANALYZER_EMULATOR_SPI_OWNER_START')[0]![2]).toMatchObject(files);
  expect(tunnel()).toMatchObject(files);
  expect(hub.sent('VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_START')[0]![2].outFileName).toBe(files.outFileName);
});

describe('a transfer', () => {
  it('is followed to its end and keeps what comes back, whoever has begun it', () => {
    hub.emit('VEXA_ANALYZER_EMULATOR_SPI_OWNER_STARTED', { rc: 0, id });
    expect(tunnel().transfer).toMatchObject({ sendState: 'Downloading', request: undefined, progress: NO_PROGRESS });
    startOwnerTransfer(id);
    expect(hub.sent('VEXA_ANALYZER_EMULATOR_SPI_OWNER_START')).toEqual([]);

    for (const received of ['0x01', '', '0x02']) sent(received);
    expect(tunnel().receiveBytes).toBe('0x01\n0x02');
    finished();
    expect(hub.sent('VEXA_ANALYZER_EMULATOR_SPI_OWNER_STOP')).toEqual([]); // it could hit somebody else's next one
    expect(tunnel().transfer).toMatchObject({ sendState: 'Available', request: undefined, progress });
    expect(tunnel(Emulator1)).toBe(emulatorStore.getInitialState().dataTunnels[0]);
    expect(takeNotices()).toEqual([]);
  });

  it.each([
    { rc: 1, err: 'Problem executing SPI Owner transaction', notice: 'Problem executing SPI Owner transaction' },
    { rc: 8, err: '', notice: 'The analyzer is not connected' },
  ])('that fails with $rc "$err" says why', ({ rc, err, notice }) => {
    sent('');
    finished(rc, err);
    expect(takeNotices()).toMatchObject([{ kind: 'error', message: `SPI Owner - ${notice}` }]);
    expect(tunnel().transfer.sendState).toBe('Error');
  });

  it('into a file keeps no text', () => {
    sent('0x01', InOutType.FILE);
    expect(tunnel().receiveBytes).toBe('');
  });

  it.each([
    { nodeNum: -1, part: PartNumber.QN201, chosen: 9, addressed: 9 },
    { nodeNum: -1, part: PartNumber.QN201, chosen: 12, addressed: 0 },
    { nodeNum: 3, part: PartNumber.QN132, chosen: 12, addressed: 12 },
    { nodeNum: 3, part: PartNumber.QN132, chosen: 16, addressed: -1 },
  ])('of node $nodeNum to node $chosen goes to $addressed', ({ nodeNum, part, chosen, addressed }) => {
    changeEmulatorStatus(id, { transceiver: getTransceiverFromPart(part), nodeNum });
    changeEmulatorDataTunnels(id, { targetNode: chosen });
    startOwnerTransfer(id);
    expect(hub.sent('VEXA_ANALYZER_EMULATOR_SPI_OWNER_START')[0]![2]).toMatchObject({ nodeNum: addressed });
  });

  it('begins once with a double click, and again after a refusal', () => {
    startOwnerTransfer(id);
    startOwnerTransfer(id);
    expect(hub.sent('VEXA_ANALYZER_EMULATOR_SPI_OWNER_START')).toHaveLength(1);
    hub.emit('VEXA_ANALYZER_EMULATOR_SPI_OWNER_NOT_STARTED', { rc: 1, id });
    startOwnerTransfer(id);
    expect(hub.sent('VEXA_ANALYZER_EMULATOR_SPI_OWNER_START')).toHaveLength(2);
  });

  it('is asked only once to stop', () => {
    stopOwnerTransfer(id);
    expect(hub.sent('VEXA_ANALYZER_EMULATOR_SPI_OWNER_STOP')).toEqual([]);
    sent('');
    stopOwnerTransfer(id);
    finished();
    expect(hub.sent('VEXA_ANALYZER_EMULATOR_SPI_OWNER_STOP')).toHaveLength(1);
  });
});

describe('a recording', () => {
  const started = (outFileName = tunnel().outFileName, askedBy?: string) => {
    const control = getResponderControl({ ...tunnel(), outFileName });
    hub.emit('VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STARTED', { rc: 0, id, control, askedBy });
  };

  it('begins and ends with the answers', () => {
    toggleResponderRecording(id);
    expect(tunnel().working).toBe(false);
    const { outFileName } = tunnel();
    started('/home/script/doors.bin', 'script'); // another program was faster
    expect(tunnel()).toMatchObject({ fileOfOther: { outFileName: '/home/script/doors.bin' }, outFileName });
    hub.emit('VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_TRANSACTION', true, id);
    expect([tunnel().working, tunnel().receiving, tunnel(Emulator1).receiving]).toEqual([true, true, false]);
    toggleResponderRecording(id);
    expect(hub.sent('VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STOP')).toHaveLength(1);
    hub.emit('VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STOPPED', { rc: 0, id });
    expect(tunnel()).toMatchObject({ working: false, receiving: false, fileOfOther: undefined });
    started('/home/user/output-2.dat');
    expect(tunnel().outFileName).toBe('/home/user/output-2.dat'); // as the service has named it
  });

  it.each([
    { rc: 0, notice: { kind: 'info', message: 'SPI Responder - finished recording to file' } },
    {
      rc: 8,
      notice: { kind: 'error', message: 'SPI Responder - finished recording to file: The analyzer is not connected' },
    },
  ])('that ends by itself with $rc is told', ({ rc, notice }) => {
    started();
    hub.emit('VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_FINISHED', { rc, id });
    expect(tunnel().working).toBe(false);
    expect(takeNotices()).toMatchObject([notice]);
  });
});

it('tells of a stop that failed where something ran, not where another program has asked in vain', () => {
  const refuse = () => {
    hub.emit('VEXA_ANALYZER_EMULATOR_SPI_OWNER_NOT_STOPPED', { rc: 3, id });
    hub.emit('VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_NOT_STOPPED', { rc: 3, id });
    return takeNotices().map(({ message }) => message);
  };
  expect(refuse()).toEqual([]);
  sent('');
  hub.emit('VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STARTED', { rc: 0, id, control: getResponderControl(tunnel()) });
  expect(refuse()).toEqual([
    'SPI Owner - could not stop transactions',
    'SPI Responder - could not stop recording to file',
  ]);
  expect([tunnel().working, tunnel().transfer.sendState]).toEqual([false, 'Available']);
});
