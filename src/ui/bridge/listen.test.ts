import { expect, it } from 'vitest';
import { FunctionId } from '~/shared/enums';
import { fakeBridge, hub } from './bridge.fake';
import { awaitMissedReports, listenToHub } from './listen';

it('passes over refusals of other clients, and knows its own from before a break', () => {
  const heard: unknown[] = [];
  const stop = listenToHub({ VEXA_ANALYZER_DEVICE_GET_REGISTERS_NOT_DONE: ({ rc }) => heard.push(rc) });
  const refuse = (rc: number, askedBy?: string) =>
    hub.emit('VEXA_ANALYZER_DEVICE_GET_REGISTERS_NOT_DONE', { rc, id: FunctionId.Emulator1, nodeNum: 0, askedBy });
  const first = fakeBridge.socket.id;
  awaitMissedReports();
  Object.assign(fakeBridge.socket, { id: 'next' });
  refuse(1, first);
  refuse(2, 'next');
  refuse(3, 'script');
  refuse(4);
  stop();
  expect(heard).toEqual([1, 2, 4]);
});
