import { failure, ofEmulator, success } from '~/services/api/answers';
import { parseAudioDirection } from '~/services/api/parsers';
import { check, type Route, refuse } from '~/services/api/route';
import type { Body, Fields } from '~/services/api/schema';
import { PersonalityModule, PowerMode } from '~/shared/enums';
import { getSdkErrStr } from '~/shared/sdk-codes';
import { checkPath, EMULATOR, selectEmulator } from './fields';

const DIRECTION: Fields = {
  direction: {
    description: 'What is meant: 0 or "sink", 1 or "source", 2 or "sinkAndSource".',
    default: 2,
  },
};

/** Files that describe every audio connection of an emulator. */
export const emulatorAudioRoutes: Route[] = [
  {
    path: '/emulator/audio-interface-apply',
    operationId: 'applyAudioInterface',
    summary: 'Apply an audio interface file to an emulator',
    description:
      'Ends first what the emulator does with its audio in that direction. A file without a recording thus ends a recording.',
    fields: {
      ...EMULATOR,
      ...DIRECTION,
      inFile: {
        type: 'string',
        format: 'path',
        description: 'The .json file to apply. The SDK document says under "Audio interfaces" what it holds.',
      },
      outFile: { type: 'string', format: 'path', description: 'The .json file that takes the result.' },
    },
    required: ['inFile', 'outFile'],
    reply: {
      rc: { type: 'integer', description: 'Result code; other than 0 when only a part of the file was applied.' },
      recording: {
        type: 'string',
        format: 'path',
        description:
          'The file that is recorded into, if any. Where the one of `inFile` is there already, this is the next free one, such as "take-2.wav".',
      },
    },
    testLog: true,
    plan(body) {
      const { functionId, pm, direction } = selectInterface(body);
      checkGiven('inFile', body.inFile);
      checkGiven('outFile', body.outFile);
      const inFile = checkPath("Invalid argument. 'inFile' ", body.inFile, ['.json'], 'none');
      const outFile = checkPath("Invalid argument. 'outFile' ", body.outFile, ['.json'], 'none');
      return {
        request: ['VEXA_ANALYZER_AUDIO_INTERFACE_APPLY', functionId, pm, direction, inFile, outFile],
        answers: {
          VEXA_ANALYZER_AUDIO_INTERFACE_APPLIED: ofEmulator(functionId, ({ rc, audioInterface }) => {
            const { FileSave } = 'sink' in audioInterface ? audioInterface.sink : audioInterface;
            return success({ rc, recording: FileSave?.Location });
          }),
          VEXA_ANALYZER_AUDIO_INTERFACE_NOT_APPLIED: ofEmulator(functionId, ({ rc }) =>
            failure(`Audio interface apply failed: ${getSdkErrStr(rc)}`),
          ),
        },
      };
    },
  },
  {
    path: '/emulator/audio-interface-save',
    operationId: 'saveAudioInterface',
    summary: "Save an emulator's audio interface to a file",
    fields: {
      ...EMULATOR,
      ...DIRECTION,
      inFile: { type: 'string', format: 'path', description: 'A .json file to start from.' },
      outFile: { type: 'string', format: 'path', description: 'The .json file to write.' },
    },
    required: ['outFile'],
    reply: {
      rc: { type: 'integer', enum: [0] },
      outFile: { type: 'string', format: 'path', description: 'The whole path of the file that was written.' },
    },
    testLog: true,
    plan(body) {
      const { functionId, pm, direction } = selectInterface(body);
      checkGiven('outFile', body.outFile);
      const inFile = findBasis(body.inFile);
      const outFile = checkPath("Invalid argument. 'outFile' ", body.outFile, ['.json'], 'none');
      return {
        request: ['VEXA_ANALYZER_AUDIO_INTERFACE_SAVE', functionId, pm, direction, inFile, outFile, outFile],
        answers: {
          VEXA_ANALYZER_AUDIO_INTERFACE_SAVED: ofEmulator(functionId, ({ rc }) => success({ rc, outFile })),
          VEXA_ANALYZER_AUDIO_INTERFACE_NOT_SAVED: ofEmulator(functionId, ({ rc }) =>
            failure(`Audio interface save failed: ${getSdkErrStr(rc)}`),
          ),
        },
      };
    },
  },
];

function selectInterface(body: Body) {
  const { functionId, powerMode } = selectEmulator(body);
  const { direction, error } = parseAudioDirection(body.direction);
  if (error) refuse(error);
  const pm = powerMode === PowerMode.STANDARD ? PersonalityModule.PM1 : PersonalityModule.PM2;
  return { functionId, pm, direction };
}

function checkGiven(name: string, path: unknown) {
  check(typeof path === 'string' && path.trim(), `Invalid argument. '${name}' must be a valid file path.`);
}

/** Empty where the save starts from nothing. */
function findBasis(path: unknown) {
  if (path === undefined || path === null || path === '') return '';
  check(typeof path === 'string', "Invalid argument. 'inFile' must be a string.");
  return checkPath("Invalid argument. 'inFile' ", path, ['.json'], 'none');
}
