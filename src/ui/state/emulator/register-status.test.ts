import { produce } from 'immer';
import { describe, expect, it } from 'vitest';
import { EmulatorType, FunctionId } from '~/shared/enums';
import { ALL, FAVORITES, getRegisterModel, RegisterStates } from '~/shared/registers/model';
import { PartNumber } from '~/shared/transceivers';
import {
  copyStep,
  createDelay,
  createStep,
  defaultEmulatorRegStatus,
  type EmulatorRegStatusRecord,
  findRegister,
  getGroupRegisters,
  getTickedRegisters,
  moveStep,
  takeMarks,
} from './register-status';

const { Emulator1 } = FunctionId;
const { MAIN, SUB } = EmulatorType;
const CONTROL = 0x12;

const initial = defaultEmulatorRegStatus[0]!;
const namesOf = (registers: readonly { name: string }[]) => registers.map(({ name }) => name);
const groupOf = (name: string) => initial.model.groups.findIndex((group) => group.name === name);

describe('the registers of the emulated node', () => {
  it.each([
    { role: MAIN, shown: ['NODEADR', 'CONTROL'] },
    { role: SUB, shown: ['CHIP', 'CONTROL'] },
  ])('are those of role $role, in a group by address', ({ role, shown }) => {
    const model = produce(initial.model, ({ groups }) => {
      for (const register of groups.flatMap(({ registers }) => registers)) {
        register.favorite = ['CONTROL', 'NODEADR', 'CHIP'].includes(register.name);
      }
    });
    expect(namesOf(getGroupRegisters(model, groupOf(FAVORITES), role))).toEqual(shown);
  });

  it('stay marked from start to start, also those that another part has too', () => {
    const latest = produce(initial.model, (draft) => {
      Object.assign(findRegister(draft, CONTROL)!, { favorite: true, checked: true, state: RegisterStates.MODIFIED });
    });
    const model = takeMarks(getRegisterModel(Emulator1, PartNumber.QN110, true, SUB), latest);
    expect(getTickedRegisters(model)).toMatchObject([
      { name: 'CONTROL', favorite: true, state: RegisterStates.UNINITIALIZED },
    ]);
  });

  it('are shown by name while the group is that of all, or one that only another part has', () => {
    const [all, unknown] = [groupOf(ALL), 99].map((group) => namesOf(getGroupRegisters(initial.model, group, MAIN)));
    expect(all).toEqual(all!.toSorted());
    expect(unknown).toEqual(all);
  });
});

describe('the access sequence', () => {
  const registers = initial.model.groups[3]!.registers.slice(0, 3);
  const steps = [...registers.map((register) => createStep(register, 3, 'Amplifier')), createDelay(Emulator1, -1)];

  it.each<{ does: string; how: (draft: EmulatorRegStatusRecord) => void; order: number[]; selects: number }>([
    { does: 'moves the selected step up', how: (draft) => moveStep(draft, 1, -1), order: [1, 0, 2], selects: 0 },
    { does: 'moves its neighbour down', how: (draft) => moveStep(draft, 0, 1), order: [1, 0, 2], selects: 0 },
    { does: 'keeps the first on top', how: (draft) => moveStep(draft, 0, -1), order: [0, 1, 2], selects: 1 },
    { does: 'copies a step', how: (draft) => copyStep(draft, 1), order: [0, 1, 1, 2], selects: 1 },
  ])('$does', ({ how, order, selects }) => {
    const changed = produce({ ...initial, steps, selectedStep: 1 }, how);
    expect(namesOf(changed.steps).slice(0, -1)).toEqual(order.map((index) => registers[index]!.name));
    expect(changed.selectedStep).toBe(selects);
  });
});
