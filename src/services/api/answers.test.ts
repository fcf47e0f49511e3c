import { EventEmitter } from 'node:events';
import type { Response } from 'express';
import { beforeEach, expect, it, vi } from 'vitest';
import { hubMessages } from '../../shared/messages';

const hub = vi.hoisted(() => ({ socket: undefined as unknown as EventEmitter & { connected: boolean } }));
vi.mock('../../node/hub-client', async () => {
  const { EventEmitter } = await import('node:events');
  hub.socket = Object.assign(new EventEmitter(), { connected: true });
  return hub;
});
const { failure, replyOnFirstAnswer, success } = await import('./answers');

class FakeResponse extends EventEmitter {
  readonly replies: unknown[] = [];
  private code = 0;
  status(code: number) {
    this.code = code;
    return this;
  }
  json(body: unknown) {
    this.replies.push([this.code, body]);
    return this;
  }
}

beforeEach(() => {
  hub.socket.removeAllListeners();
  hub.socket.connected = true;
});

function ask(request = () => {}) {
  const response = new FakeResponse();
  replyOnFirstAnswer(
    response as unknown as Response,
    {
      VEXA_ANALYZER_DEVICE_NOT_FOUND: (code) => (code === 7 ? undefined : failure(`Code ${code}`)),
      VEXA_ANALYZER_DEVICE_FOUND: ({ devices }) => success({ count: devices.length }),
    },
    request,
  );
  return response;
}

it('replies once, with the first answer that is meant, and then listens no more', () => {
  const answer = () => hub.socket.emit(hubMessages.VEXA_ANALYZER_DEVICE_NOT_FOUND, 3);
  const response = ask(answer); // an answer that comes at once is heard
  answer();
  expect(response.replies).toEqual([[400, { error: 400, message: 'Code 3' }]]);
  expect(hub.socket.eventNames()).toEqual([]);

  const patient = ask();
  hub.socket.emit(hubMessages.VEXA_ANALYZER_DEVICE_NOT_FOUND, 7);
  expect(patient.replies).toEqual([]);
  hub.socket.emit(hubMessages.VEXA_ANALYZER_DEVICE_FOUND, { rtn: 0, devices: [{}] });
  expect(patient.replies).toEqual([[200, { status: 'SUCCESS', count: 1 }]]);
});

it('survives an answer that it cannot read', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const response = ask();
  hub.socket.emit(hubMessages.VEXA_ANALYZER_DEVICE_FOUND, {});
  expect(response.replies).toEqual([[500, { error: 500, message: expect.stringContaining('TypeError') }]]);
});

it('forgets a client that has left, and tells those that wait when the hub goes', () => {
  const left = ask();
  left.emit('close');
  expect(hub.socket.eventNames()).toEqual([]);

  const waiting = ask();
  hub.socket.connected = false;
  hub.socket.emit('disconnect');
  const request = vi.fn();
  const late = ask(request);
  expect(request).not.toHaveBeenCalled();
  for (const { replies } of [waiting, late]) expect(replies).toEqual([[503, expect.objectContaining({ error: 503 })]]);
});
