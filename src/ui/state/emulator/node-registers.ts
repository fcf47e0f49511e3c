import { EmulatorType, type FunctionId } from '~/shared/enums';
import { getRegisterModel, type RegisterEntry } from '~/shared/registers/model';
import { getNodeType } from './emulator-status';
import { getRegisters } from './register-status';
import { changeEmulatorRegister, getEmulatorStatus } from './store';

/** Registers of any node of an emulated network; -1 is the main node. Each node may be another part. */

function getNodeModel(id: FunctionId, nodeNum: number) {
  const role = nodeNum === -1 ? EmulatorType.MAIN : EmulatorType.SUB;
  return getRegisterModel(id, getNodeType(getEmulatorStatus(id), nodeNum), false, role);
}

/** The user picks registers of this node for the register access sequence. */
export function chooseSequenceNode(id: FunctionId, nodeNum: number) {
  changeEmulatorRegister(id, { chosenNode: nodeNum });
  offerNode(id, nodeNum);
}

export function offerNode(id: FunctionId, nodeNum: number) {
  changeEmulatorRegister(id, { listNode: nodeNum, listModel: getNodeModel(id, nodeNum) });
}

/** Finds what a register is at a node. Made for one list: it remembers what it has looked up. */
export function createRegisterFinder(id: FunctionId) {
  const catalogues = new Map<number, Map<string, RegisterEntry>>();
  return (name: string, nodeNum: number) => {
    let catalogue = catalogues.get(nodeNum);
    if (!catalogue) {
      const offered = getRegisters(getNodeModel(id, nodeNum));
      catalogue = new Map(offered.map((register) => [register.name, register]));
      catalogues.set(nodeNum, catalogue);
    }
    return catalogue.get(name);
  };
}
