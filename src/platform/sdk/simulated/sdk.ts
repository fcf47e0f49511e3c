/*
 * Puts the simulated SDK together from groups of functions, each of which expects its subject as
 * the first argument. Binding fills in that subject and wraps every function with sdkFunction, so
 * callers see the plain AnalyzerSdk interface. All functions of one SDK share the same analyzers,
 * trace and test controls, while a second call of simulateSdk starts with its own.
 */
import type { AnalyzerSdk } from '~/platform/sdk/interface';
import { SDKCodes } from '~/shared/sdk-codes';
import { newAnalyzers } from './analyzers';
import { connectionFunctions, deviceFunctions } from './device';
import { emulatorFunctions } from './emulator';
import { emulatorAudioFunctions } from './emulator-audio';
import { ethernetFunctions } from './ethernet';
import { Refused } from './failures';
import { flashFunctions } from './flash';
import { type Functions, sdkFunction } from './functions';
import { libraryFunctions } from './library';
import { monitorFunctions } from './monitor';
import { monitorAudioFunctions } from './monitor-audio';
import { peripheralFunctions } from './peripherals';
import { registerFunctions } from './registers';
import { spiFunctions } from './spi';
import { standaloneFunctions } from './standalone';
import type { SimulatedAnalyzer, Simulation } from './state';
import { TestControls } from './test-controls';
import { Trace } from './trace';

/**
 * These get the whole simulation as their subject, so they work before an analyzer is connected.
 */
const withoutConnection: Partial<Functions<Simulation>> = { ...libraryFunctions, ...connectionFunctions };

const onAnalyzer: Partial<Functions<SimulatedAnalyzer>> = {
  ...deviceFunctions,
  ...flashFunctions,
  ...monitorFunctions,
  ...monitorAudioFunctions,
  ...standaloneFunctions,
  ...emulatorFunctions,
  ...emulatorAudioFunctions,
  ...spiFunctions,
  ...ethernetFunctions,
  ...registerFunctions,
  ...peripheralFunctions,
};

/** An SDK with one analyzer of each model behind it. */
export function simulateSdk(eventsPerSecond: number) {
  const trace = new Trace();
  const analyzers = newAnalyzers(eventsPerSecond);
  const controls = new TestControls(analyzers);

  // Takes the first connected analyzer in the list, and refuses the call where there is none.
  const connected = () => {
    const analyzer = analyzers.find(({ isConnected }) => isConnected);
    if (!analyzer) throw new Refused(SDKCodes.QEL_SDK_NOT_CONNECTED);
    return analyzer;
  };
  const bind = <Subject>(functions: Partial<Functions<Subject>>, subject: () => Subject) =>
    (Object.keys(functions) as (keyof AnalyzerSdk)[]).map((name) => {
      const run = functions[name] as (subject: Subject, ...args: unknown[]) => unknown;
      // The subject is looked up at every call, not while binding: no analyzer needs to be
      // connected when the SDK is built, and a later change of connection counts from the next
      // call on.
      return [name, sdkFunction(name, (...args) => run(subject(), ...args), controls, trace)];
    });

  // Should both groups hold the same name, the entry from onAnalyzer wins, as it comes later.
  const sdk: AnalyzerSdk = Object.fromEntries([
    ...bind(withoutConnection, () => ({ analyzers, trace })),
    ...bind(onAnalyzer, connected),
  ]);
  return { sdk, controls };
}
