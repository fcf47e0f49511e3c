import { EmulatorType, type FunctionId } from '~/shared/enums';
import { getRegisterModel, type RegisterEntry } from '~/shared/registers/model';
import { getNodeType } from './emulator-status';
import { getEmulatorRegister, getEmulatorStatus, updateEmulatorRegister } from './store';

/** Registers of any node of an emulated network; -1 is the main node. Each node may be another part. */

const roleOf = (nodeNum: number) => (nodeNum === -1 ? EmulatorType.MAIN : EmulatorType.SUB);

/** Offers the registers of a node for the register access sequence. */
export function chooseSequenceNode(id: FunctionId, nodeNum: number) {
  const model = getRegisterModel(id, getNodeType(getEmulatorStatus(id), nodeNum), false, roleOf(nodeNum));
  updateEmulatorRegister(id, (registers) => {
    registers.setSelectedNodeNum(nodeNum);
    registers.setAdvRegisterModel(model);
  });
}

/** Finds what a register is at a node. Made for one list: it remembers what it has looked up. */
export function createRegisterFinder(id: FunctionId) {
  const status = getEmulatorStatus(id);
  const registers = getEmulatorRegister(id);
  const catalogues = new Map<number, Map<string, RegisterEntry>>();
  return (name: string, nodeNum: number) => {
    let catalogue = catalogues.get(nodeNum);
    if (!catalogue) {
      const offered = registers.getAllNodeAdvRegisters(getNodeType(status, nodeNum), roleOf(nodeNum));
      catalogue = new Map(offered.map((register) => [register.name, register]));
      catalogues.set(nodeNum, catalogue);
    }
    return catalogue.get(name);
  };
}
