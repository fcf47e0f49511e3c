/*
 * Turns a fixed table of three models into the starting state of the simulated analyzers. Each
 * entry begins disconnected, with its own flash, monitor, SD card and an emulator for each of the
 * two power modes. What differs between models, such as supported functions and Ethernet, comes
 * from the table; the rest is the same for all.
 */
import { AnalyzerName } from '~/shared/analyzers';
import { DEFAULT_FW_TCP_PORT, DEFAULT_SAMPLE_RATE } from '~/shared/constants';
import type { AnalyzerTypeInfo, HwVersionInfo } from '~/shared/device';
import { AnalyzerType, EndpointType, IpMode, NetworkType, PowerMode } from '~/shared/enums';
import { newEmulator } from './emulator-state';
import { newFlash } from './flash';
import { newMonitor } from './monitor-state';
import { builtInNetwork } from './network';
import { newCard } from './sd-card';
import type { SimulatedAnalyzer } from './state';

/** Nobody may take one of these for hardware: the names say what they are. */
export function newAnalyzers(eventsPerSecond: number): SimulatedAnalyzer[] {
  // The result keeps the order of the table. `hardware` and `ethernet` are the table's own
  // objects, shared by every call, whereas `device` and `type` are built anew. `startedMs` begins
  // at minus infinity, so the time since the start comes out as infinite until a real start is
  // noted. Only the VexaA_10 gets the Vexa_10 network; both others get Vexa_20.
  return models.map(({ analyzerType, name, serialNumber, hardware, type, ethernet }) => ({
    device: {
      product: `Simulated ${name}`,
      serialNumber,
      analyzerType,
      endpointType: EndpointType.ENDPOINT_TYPE_USB,
      endpoint: { vendorId: 0, productId: analyzerType, manufacturer: 'Simulation', port: `sim-${analyzerType}` },
    },
    hardware,
    type: {
      analyzerBoxType: String(analyzerType),
      pm1Device: hardware.pm1Device,
      pm2Device: hardware.pm2Device,
      ...type,
    },
    ethernet,
    isConnected: false,
    startedMs: Number.NEGATIVE_INFINITY,
    firmware: '5.2.0',
    audioProps: { sampleRate: DEFAULT_SAMPLE_RATE, usbResolution: 16 },
    networkSettings: {
      IPMode: IpMode.DYNAMIC,
      IPAddress: '0.0.0.0',
      NetMask: '0.0.0.0',
      Gateway: '0.0.0.0',
      Port: Number(DEFAULT_FW_TCP_PORT),
      HostName: `simulated-analyzer-${analyzerType}`,
    },
    afterReset: {},
    flash: newFlash(),
    names: { monitorNode: false, monitorStream: true, emulatorNode: false, emulatorStream: true },
    eventsPerSecond,
    network: builtInNetwork(analyzerType === AnalyzerType.VexaA_10 ? NetworkType.Vexa_10 : NetworkType.Vexa_20),
    monitor: newMonitor(),
    card: newCard(),
    emulators: { [PowerMode.STANDARD]: newEmulator(), [PowerMode.HIGH]: newEmulator() },
  }));
}

const revisions = { pm1PCBVersion: 1, pm1BOMVersion: 1, pm2PCBVersion: 1, pm2BOMVersion: 1 };
/**
 * Models spread this first and then switch off what they lack, so the overrides must come after
 * the spread. The mini sets five of the six flags to 0, which leaves it with `pm2MonSupported`
 * alone.
 */
const everything = {
  pm1EmuMainSupported: 1,
  pm1EmuSubSupported: 1,
  pm1MonSupported: 1,
  pm2EmuMainSupported: 1,
  pm2EmuSubSupported: 1,
  pm2MonSupported: 1,
};

/** The one that new projects are made for comes first: lists choose it. */
const models: {
  /**
   * Must differ between rows: the product id, the port and the host name are all derived from it.
   */
  analyzerType: AnalyzerType;
  name: AnalyzerName;
  /** Digits only: scripts can't name an analyzer otherwise. */
  serialNumber: string;
  /**
   * The two device names in here are also copied into `type`, so both descriptions agree.
   */
  hardware: HwVersionInfo;
  /**
   * The three omitted keys are filled in by `newAnalyzers` before this is spread over them;
   * leaving them out of the type keeps a row from overriding them.
   */
  type: Omit<AnalyzerTypeInfo, 'analyzerBoxType' | 'pm1Device' | 'pm2Device'>;
  /**
   * Left out for a model without Ethernet, which is different from a port whose cable is out: that
   * one keeps its address and has `isLinked` false.
   */
  ethernet?: SimulatedAnalyzer['ethernet'];
}[] = [
  {
    analyzerType: AnalyzerType.VexaA_20,
    name: AnalyzerName.VexaA_20,
    serialNumber: '900002',
    hardware: { analyzerVersion: '3.1.0', pm1Device: 'QN201', pm2Device: 'QN201', ...revisions },
    type: everything,
    ethernet: { macAddress: '02-00-00-90-00-02', isLinked: true },
  },
  {
    analyzerType: AnalyzerType.VexaA_10,
    name: AnalyzerName.VexaA_10,
    serialNumber: '900001',
    hardware: { analyzerVersion: 'C', pm1Device: 'QN132', pm2Device: 'QN133', ...revisions },
    type: { ...everything, pm2MonSupported: 0 },
  },
  {
    analyzerType: AnalyzerType.VexaA_20_MINI,
    name: AnalyzerName.VexaA_20_MINI,
    serialNumber: '900003',
    hardware: { analyzerVersion: '3.0.0', pm1Device: 'QN201', pm2Device: 'QN201', ...revisions },
    type: {
      ...everything,
      pm1EmuMainSupported: 0,
      pm1EmuSubSupported: 0,
      pm1MonSupported: 0,
      pm2EmuMainSupported: 0,
      pm2EmuSubSupported: 0,
    },
    // Its cable is out, so that there is one address to connect to.
    ethernet: { macAddress: '02-00-00-90-00-03', isLinked: false },
  },
];
