/*
 * Builds a temporary folder for the route tests and request bodies that point into it. The folder
 * is made as soon as the module loads, since the paths in the bodies are computed then. The files
 * appear only once makeFiles has run, so that call comes before a request that relies on them.
 */
import { mkdirSync, mkdtempSync, realpathSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

/**
 * Resolved at once because the system's temporary folder may itself lie behind a link. Expected
 * paths are compared with ones whose links have been followed, so an unresolved prefix would make
 * them differ.
 */
const folder = realpathSync(mkdtempSync(join(tmpdir(), 'vexa-api-')));

/** A path in the folder of the test's files. */
export const at = (name: string) => join(folder, name);

/** Windows lets only administrators make links to files. */
export const hasFileLinks = process.platform !== 'win32';

/** The files that requests name. The answer removes them. */
export function makeFiles() {
  // Must come first, as the link and two of the entries below need this folder. It throws if the
  // folder is there already, so a second run needs the removal in between.
  mkdirSync(at('cars'));
  symlinkSync(at('cars'), at('link'), 'junction'); // Windows takes this kind from everybody
  // The target is written only in the next step, which a symbolic link allows. Its name ends in
  // .vexaproj while it leads to a .dat file.
  if (hasFileLinks) symlinkSync(at('bus.dat'), at('cars/elsewhere.vexaproj'));
  for (const name of ['cars/doors.vexaproj', 'bus.dat', 'bus.json', 'regs.XML', 'notes.txt'])
    writeFileSync(at(name), '');
  // The folder isn't empty, hence `recursive`. Links in it are removed themselves, not followed.
  return () => rmSync(folder, { recursive: true });
}

/** A request of each route that passes; the cases change some of its fields, and leave out those that are undefined. */
export const PASSING: Record<string, object> = {
  '/ui/load': { id: 'home' },
  '/ui/project': {
    projectPath: at('new.vexaproj'),
    mode: 'create',
    projectName: 'New',
    activeFeatures: { monitor: true },
  },
  '/common/connect': {},
  '/common/disconnect': {},
  '/common/bus-config': { power: 'std', partNum: '0x74', nodeType: 'main', busConfigPath: at('bus.dat') },
  '/common/network-position': { mainNodePos: [-1], subNodePos: [0, 1], monitorNodePos: [0, 1, 2] },
  '/emulator/node-regs-read': { pm: 1, nodeId: 0, registers: [{ regAddr: 0, address: 7, width: 8 }] },
  '/emulator/node-regs-write': { power: 'high', nodeId: -1, registers: [{ address: 7, width: 8, value: 1 }] },
  '/emulator/advanced-reg-access': { pm: 1, sequencePath: at('bus.json'), outPath: at('run-OUT.json'), mode: 'load' },
  '/emulator/network-discovery-status': { pm: 2 },
  '/emulator/node-discovery-status': { pm: 1, nodeId: 2 },
  '/emulator/peri-discovery-status': { pm: 1, nodeId: 2, pos: 0 },
  '/emulator/peri-transaction': {
    power: 'high',
    nodeNum: 15,
    periAddress: 80,
    numTransactions: 1,
    transactions: [{ numWriteBytes: 1, numReadBytes: 2, writeBuffer: [16], comment: 'left out' }],
  },
  '/emulator/peri-file': {
    pm: 1,
    nodeNum: 0,
    fileFormat: 'json',
    inPeriFile: at('regs.XML'),
    outPeriFile: at('out.json'),
  },
  '/emulator/connect': { power: 'std', partNum: '116', nodeType: 'main', busConfigPath: at('bus.dat') },
  '/emulator/connect2': {
    pm: 1,
    partNum: '0x91',
    nodeType: 'sub',
    emulatedSubNode: 9,
    regsFileLocation: at('regs.XML'),
  },
  '/emulator/disconnect': { pm: 2 },
  '/emulator/audio-interface-apply': { pm: 1, inFile: at('in.json'), outFile: at('out.json') },
  '/emulator/audio-interface-save': { pm: 2, direction: ' SINK and source', outFile: at('out.json') },
  '/monitor/enable': {},
  '/monitor/full_start': { pm: 2, partNum: '0x91', mode: 'Normal', cfgFile: at('bus.json'), position: 3 },
  '/monitor/full_stop': {},
};
