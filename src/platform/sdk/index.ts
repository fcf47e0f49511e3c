import { watchSleep } from './simulated/clock';
import { simulateSdk } from './simulated/sdk';
import { FULL_RATE } from './simulated/timeline';

export type { AnalyzerSdk } from './interface';

/** Bus events a second of the simulated analyzers: enough to see life, few enough to read along. */
const READABLE_RATE = 20;

/** A number, or "full" for answers that are always full. */
const wanted = process.env.SIMULATED_BUS_EVENTS_PER_SECOND;

const simulated = simulateSdk(wanted === 'full' ? FULL_RATE : Number(wanted) || READABLE_RATE);
watchSleep();

/** The SDK that drives the analyzer. The maker's own would take its place here. */
export const vexaAnalyzerStudioSdk = simulated.sdk;

/** For tests: makes the simulated analyzers misbehave. */
export const simulationControls = simulated.controls;
