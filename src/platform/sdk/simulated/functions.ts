import type { AnalyzerSdk, Operation } from '~/platform/sdk/interface';
import { SDKCodes } from '~/shared/sdk-codes';
import { Failed, Refused } from './failures';
import type { TestControls } from './test-controls';
import { type Trace, TraceLevel } from './trace';

type MaybeLater<Value> = Value | Promise<Value>;
type Payload<Answer> = Answer extends [infer Value] | [number, infer Value]
  ? Value
  : Answer extends [number, (infer Value)?]
    ? Value
    : never;

/**
 * SDK functions written as plain ones, by name. They get their subject and the caller's arguments and return the
 * payload, or a promise of it. They throw `Refused` or `Failed` for everything that goes wrong.
 */
export type Functions<Subject> = {
  [Name in keyof AnalyzerSdk]: AnalyzerSdk[Name] extends Operation<infer Args, infer Answer>
    ? (subject: Subject, ...args: Args) => Answer extends [number] ? Promise<void> | void : MaybeLater<Payload<Answer>>
    : AnalyzerSdk[Name] extends (...args: infer Args) => infer Result
      ? (subject: Subject, ...args: Args) => Result
      : never;
};

/** These return their result directly. */
const immediate: ReadonlySet<keyof AnalyzerSdk> = new Set<keyof AnalyzerSdk>([
  'vexa_analyzer_device_sdk_version_str',
  'vexa_analyzer_cpu_usage_set_trace_skip',
  'vexa_analyzer_device_sdk_trace',
  'vexaa2_sdk_device_sdk_trace',
  'vexaa2_sdk_set_json_name_preferences',
  'vexaa2_sdk_is_valid_json_monitor',
  'vexaa2_sdk_is_valid_json_emulator',
]);

const bareCode = (code: number): unknown => code;
const inResult = (result: number): unknown => ({ result });
const inRc = (rc: number): unknown => ({ rc });

/** These answer with one value in place of status and payload. A failure is written into it. */
const failedValue: { [Name in keyof AnalyzerSdk]?: (code: number) => unknown } = {
  vexaa2_sdk_device_connect_props: bareCode,
  vexa_analyzer_device_fw_version: () => '255.255.255',
  vexaa2_sdk_monitor_start_props: bareCode,
  vexaa2_sdk_monitor_status: inResult,
  vexaa2_sdk_monitor_audio_interfaces_apply: inRc,
  vexaa2_sdk_emulator_main_start_props: bareCode,
  vexaa2_sdk_emulator_sub_start_props: bareCode,
  vexaa2_sdk_emulator_status: inResult,
  vexaa2_sdk_emulator_network_file_info: () => ({ nodeCount: 0 }),
  vexaa2_sdk_emulator_audio_interfaces_apply: inRc,
};

type Run = (...args: unknown[]) => unknown;

/** Makes an SDK function of a plain one: a code at once, the completion later and exactly once. */
export function sdkFunction(name: keyof AnalyzerSdk, run: Run, controls: TestControls, trace: Trace): Run {
  const start = (args: unknown[]) => {
    trace.write(TraceLevel.CALLS, name, 'called', args);
    return (controls.called(name, args) ?? run)(...args);
  };
  if (immediate.has(name)) return (...args) => start(args);

  return (done, ...args) => {
    let outcome: unknown;
    try {
      outcome = start(args);
    } catch (error) {
      if (error instanceof Refused) {
        trace.write(TraceLevel.ERRORS, name, `refused with ${error.code}`);
        return error.code;
      }
      outcome = Promise.reject(error);
    }
    void settle(name, outcome, trace).then((answer) => {
      trace.write(TraceLevel.CALLS, name, 'answered', answer);
      controls.deliver(name, () => (done as Run)(...answer));
    });
    return SDKCodes.QEL_SDK_SUCCESS;
  };
}

/** What the completion is called with. */
async function settle(name: keyof AnalyzerSdk, outcome: unknown, trace: Trace): Promise<unknown[]> {
  const asValue = failedValue[name];
  try {
    const payload = await outcome;
    return asValue ? [payload] : answerWith(SDKCodes.QEL_SDK_SUCCESS, payload);
  } catch (error) {
    // A file that can't be read or written ends here too. The caller only gets a code.
    if (!(error instanceof Failed)) console.error(`${name} failed:`, error);
    const { code, payload } = error instanceof Failed ? error : new Failed(SDKCodes.QEL_SDK_FAILED);
    trace.write(TraceLevel.ERRORS, name, `failed with ${code}`);
    return asValue ? [payload ?? asValue(code)] : answerWith(code, payload);
  }
}

function answerWith(status: SDKCodes, payload: unknown) {
  return payload === undefined ? [status] : [status, payload];
}
