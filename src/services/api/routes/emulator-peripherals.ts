import { LONG_LIMIT, ofEmulator, sdkFailure, success } from '~/services/api/answers';
import { check, type Route } from '~/services/api/route';
import type { Fields } from '~/services/api/schema';
import { DEFAULT_SUBNODES } from '~/shared/constants';
import { PeriFileType } from '~/shared/enums';
import { isRecord } from '~/shared/is-record';
import { checkPath, EMULATOR, isInteger, selectEmulator } from './fields';

/** All transactions of a request together: their results have to find room in the analyzer service. */
const MOST_BYTES_READ = 2 ** 20;

const SUB_NODE: Fields = {
  nodeNum: { type: 'integer', minimum: 0, maximum: DEFAULT_SUBNODES - 1, description: 'Sub node of the peripheral.' },
};

const FILE_TYPES = {
  xml: { fileType: PeriFileType.XML, extensions: ['.xml'] },
  json: { fileType: PeriFileType.JSON, extensions: ['.json', '.xml'] },
};

/** The I2C devices behind the nodes of an emulated network. */
export const emulatorPeripheralRoutes: Route[] = [
  {
    path: '/emulator/peri-transaction',
    operationId: 'accessPeripheral',
    summary: 'Write to and read from a peripheral',
    fields: {
      ...EMULATOR,
      ...SUB_NODE,
      periAddress: { type: 'integer', description: 'I2C address.', example: 80 },
      numTransactions: { type: 'integer', minimum: 1, description: 'Length of `transactions`.' },
      transactions: {
        type: 'array',
        minItems: 1,
        items: {
          type: 'object',
          properties: {
            numWriteBytes: { type: 'integer' },
            numReadBytes: { type: 'integer' },
            writeBuffer: { type: 'array', items: { type: 'integer' } },
          },
          required: ['numWriteBytes', 'numReadBytes', 'writeBuffer'],
        },
      },
    },
    required: ['nodeNum', 'periAddress', 'numTransactions', 'transactions'],
    reply: { outTransactions: { type: 'string', description: 'The results as JSON text.' } },
    plan(body) {
      const { powerMode: power } = selectEmulator(body);
      const { nodeNum: nodeId, periAddress, numTransactions, transactions } = body;
      checkSubNode(nodeId);
      check(isInteger(periAddress), "Invalid argument. 'periAddress' must be an integer.");
      check(isInteger(numTransactions) && numTransactions >= 1, "Invalid argument. 'numTransactions' must be > 0.");
      check(transactions !== undefined, "Invalid argument. 'transactions' is required.");
      check(
        Array.isArray(transactions) && transactions.length === numTransactions,
        "Invalid payload. Number of transactions does not match 'numTransactions'.",
      );
      const wanted = transactions.map(readTransaction);
      const bytesRead = wanted.reduce((sum, { numReadBytes }) => sum + numReadBytes, 0);
      check(
        bytesRead <= MOST_BYTES_READ,
        `Invalid argument. No more than ${MOST_BYTES_READ} bytes can be read at once.`,
      );
      return {
        request: [
          'VEXA_ANALYZER_EMULATOR_PERI_TRANSACTION',
          { power, nodeId, periAddress, numTransactions, transactions: wanted },
        ],
        answers: {
          VEXA_ANALYZER_EMULATOR_PERI_TRANSACTION_DONE: ({ rc }) =>
            success({ outTransactions: JSON.stringify(rc.outTransaction) }),
          VEXA_ANALYZER_EMULATOR_PERI_TRANSACTION_NOT_DONE: replyWithFailure,
        },
      };
    },
  },
  {
    path: '/emulator/peri-file',
    operationId: 'runPeripheralFile',
    summary: 'Run a file of peripheral commands',
    fields: {
      ...EMULATOR,
      ...SUB_NODE,
      fileFormat: { type: 'string', enum: Object.keys(FILE_TYPES) },
      inPeriFile: { type: 'string', format: 'path', description: 'An existing file: .xml, or .json for "json".' },
      outPeriFile: { type: 'string', format: 'path', description: 'Takes the results. In an existing folder.' },
    },
    required: ['nodeNum', 'fileFormat', 'inPeriFile', 'outPeriFile'],
    plan(body) {
      const { nodeNum, fileFormat, inPeriFile, outPeriFile } = body;
      check(outPeriFile !== undefined, "'outPeriFile' required"); // whatever else is wrong
      const { functionId } = selectEmulator(body);
      checkSubNode(nodeNum);
      check(fileFormat !== undefined, "Invalid argument. 'fileFormat' does not exist.");
      const isFormat = fileFormat === 'xml' || fileFormat === 'json';
      check(isFormat, "Invalid argument. 'fileFormat' must be 'xml' or 'json'.");
      check(inPeriFile !== undefined, "'inPeriFile' required");
      const { fileType, extensions } = FILE_TYPES[fileFormat];
      const inFile = checkPath("Invalid 'inPeriFile': ", inPeriFile, extensions);
      const outFile = checkPath("Invalid 'outPeriFile': ", outPeriFile, extensions, 'folder');
      return {
        request: ['VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_START', functionId, fileType, nodeNum, inFile, outFile],
        answers: {
          VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_DONE: ofEmulator(functionId, () => success()),
          VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_NOT_DONE: ofEmulator(functionId, (answer) => replyWithFailure(answer)),
        },
        limit: LONG_LIMIT,
      };
    },
  },
];

function checkSubNode(nodeNum: unknown): asserts nodeNum is number {
  check(nodeNum !== undefined, "Invalid argument. 'nodeNum' is required.");
  const isSubNode = isInteger(nodeNum) && nodeNum >= 0 && nodeNum < DEFAULT_SUBNODES;
  check(isSubNode, `Invalid argument. 'nodeNum' must be between 0 and ${DEFAULT_SUBNODES - 1}.`);
}

function readTransaction(transaction: unknown) {
  const { numWriteBytes, numReadBytes, writeBuffer } = isRecord(transaction) ? transaction : {};
  check(
    isCount(numWriteBytes) && isCount(numReadBytes) && Array.isArray(writeBuffer) && writeBuffer.every(isInteger),
    "Invalid argument. Each transaction must have the numbers 'numWriteBytes' and 'numReadBytes', and a list of integers as 'writeBuffer'.",
  );
  return { numWriteBytes, numReadBytes, writeBuffer };
}

function isCount(value: unknown): value is number {
  return isInteger(value) && value >= 0;
}

function replyWithFailure(answer: { rc: number }) {
  console.log('Ret code', answer.rc);
  return sdkFailure(answer);
}
