import { afterAll, expect, it } from 'vitest';
import { AnalyzerType, FunctionId, NetworkType } from '~/shared/enums';
import { hub } from '~/ui/bridge/bridge.fake';
import { takeNoticeTexts } from '~/ui/notices/notices.fake';
import { changeEmulatorStatus } from '~/ui/state/emulator/store';
import { startEmulatorInterrupts } from './emulator-interrupts';

const { Emulator1 } = FunctionId;
const NO_NODE = 254;
afterAll(startEmulatorInterrupts());

it('shows what each interrupt means, where and how often, and none that means nothing', () => {
  changeEmulatorStatus(Emulator1, { nodeNum: -1 });
  hub.emit('VEXA_ANALYZER_EMULATOR_IRQS_RETRIEVED', {
    id: Emulator1,
    analyzerType: AnalyzerType.VexaA_20,
    networkType: NetworkType.Vexa_20,
    emuIrqs: {
      irqs: [
        { type: 4, nodeNum: 2, count: 3 },
        { type: 0, nodeNum: NO_NODE, count: 1 }, // awake, as it should be
      ],
    } as never,
  });
  expect(takeNoticeTexts()).toEqual(['info: Node dropped from the system at node 2: Sub2 occurred 3 times']);
});
