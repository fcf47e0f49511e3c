import { describe, expect, it } from 'vitest';
import type { AudioStream } from './audio';
import { clearStreamsUsed, formatUsedIn, getStreamName, getStreamOptions, getUsedInString } from './audio-streams';
import type { AudioStreamUsedInfo } from './sdk-records';

type Route = keyof AudioStreamUsedInfo;

/** A stream's use by the given channels (or ids) of each route. */
function used(routes: Partial<Record<Route, number[]>>): AudioStreamUsedInfo {
  const use = (route: Route) => {
    const ids = routes[route] ?? [];
    return { TotalTimesUsed: ids.length, TimesUsed: ids.length, Channel: ids, StreamId: ids, ToneId: ids };
  };
  return {
    File: use('File'),
    Line: use('Line'),
    Loopback: use('Loopback'),
    SPDIF: use('SPDIF'),
    Tone: use('Tone'),
    USB: use('USB'),
  };
}

it.each([
  [{}, 'None'],
  [{ Line: [0] }, '\n\tLine'],
  [{ Tone: [1], Loopback: [2] }, 'Tone, Loopback'],
  [
    { USB: [0], File: [0], Line: [0], Loopback: [0], SPDIF: [0], Tone: [0] },
    'File, \n\tLine, SPDIF, USB, Tone, Loopback',
  ],
])('sums up the use %j as %j', (routes, summary) => {
  expect(getUsedInString(used(routes))).toBe(summary);
});

it.each([
  ['Line', { Line: [0, 1] }, 'Line Left and Right'],
  ['USB', { USB: [7, 3, 15, 1, 9] }, 'USB channel(s) 1,3,7,9...'],
  ['File, Line', { Line: [1], File: [2, 0] }, 'Line: Right\nFile 2,0'],
  ['Tone', { Tone: [1] }, 'Tone'],
  ['None', { Line: [1] }, 'None'],
  ['', { Line: [1] }, ''],
])('describes the use "%s" of %j', (usedIn, routes, text) => {
  expect(formatUsedIn(usedIn, used(routes))).toBe(text);
});

describe('stream names', () => {
  const streams = [
    { streamId: 10, name: 'Stream 10' },
    { streamId: 2, name: 'Stream 2' },
    { streamId: 3, name: 'Stream 3' },
  ];
  const aliases = [
    { streamId: 2, nameAlias: 'Driver' },
    { streamId: 3, nameAlias: '' },
  ];

  it('are those of the user where there are some', () => {
    expect(streams.map((stream) => getStreamName(stream, aliases))).toEqual(['Stream 10', 'Driver', 'Stream 3']);
  });

  it('are offered by number', () => {
    const choices = getStreamOptions(streams);
    expect(choices.map(({ value, text }) => [value, text])).toEqual([
      [-1, 'No Audio Stream'],
      [2, 'Stream 2'],
      [3, 'Stream 3'],
      [10, 'Stream 10'],
    ]);
  });
});

it('forgets the use of streams in place', () => {
  const [first, second] = [
    { streamId: 0, streamHandle: 7, usedIn: 'USB', streamUsed: used({ USB: [1] }) },
    { streamId: 1, streamHandle: 8, usedIn: 'None' },
  ] as [AudioStream, AudioStream];
  const streams = [first, second];
  expect(clearStreamsUsed(streams)).toBe(streams);
  expect(first).toMatchObject({ streamHandle: 0, usedIn: '', streamUsed: { USB: { TimesUsed: 0, Channel: [] } } });
  expect(second).toEqual({ streamId: 1, streamHandle: 0, usedIn: '' });
});
