import { produce } from 'immer';
import { describe, expect, it } from 'vitest';
import { EmulatorType, FunctionId } from '~/shared/enums';
import { AdvancedRegisterAccessTypes, FAVORITES, getRegisterModel, RegisterStates } from '~/shared/registers/model';
import { PartNumber } from '~/shared/transceivers';
import { defaultEmulatorRegStatus, EmulatorRegStatus } from './register-status';

const { Emulator1 } = FunctionId;
const { MAIN, SUB } = EmulatorType;
const { READ, WRITE } = AdvancedRegisterAccessTypes;

const change = (how: (registers: EmulatorRegStatus) => void) =>
  new EmulatorRegStatus(
    produce(defaultEmulatorRegStatus, (draft) => how(new EmulatorRegStatus(draft, Emulator1))),
    Emulator1,
  );
const namesOf = (registers: { name: string }[]) => registers.map(({ name }) => name);

describe('the registers of the emulated node', () => {
  it.each([
    { role: MAIN, shown: ['NODEADR', 'CONTROL'] },
    { role: SUB, shown: ['CHIP', 'CONTROL'] },
  ])('are those of role $role, in a group by address', ({ role, shown }) => {
    const registers = change((draft) => {
      for (const register of draft.getAllRegisters()) {
        register.favorite = ['CONTROL', 'NODEADR', 'CHIP'].includes(register.name);
      }
    });
    expect(namesOf(registers.getActiveRegisters(role))).toEqual(shown);
    expect(registers.getNumRegistersByGroupName(FAVORITES, role)).toBe(2);
    expect(registers.getRegistersByGroupName(FAVORITES, role)).toHaveLength(3);
  });

  it('stay marked from start to start, also those that another part has too', () => {
    const registers = change((draft) => {
      const [first] = draft.getAllRegisters().filter(({ name }) => name === 'CONTROL');
      Object.assign(first!, { favorite: true, checked: true, state: RegisterStates.MODIFIED });
      draft.setRegisterModel(getRegisterModel(Emulator1, PartNumber.QN110, true, SUB));
    });
    expect(registers.getFavoriteRegisters()).toMatchObject([
      { name: 'CONTROL', checked: true, state: RegisterStates.UNINITIALIZED },
    ]);
    expect(registers.getSelectedRegisters()).toHaveLength(1);
  });

  it('are shown by name while the group is that of all, or one that only another part has', () => {
    const [all, unknown] = [2, 99].map((group) =>
      namesOf(change((draft) => draft.setActiveRegisterGroupId(group)).getActiveRegisters(MAIN)),
    );
    expect(all).toEqual(all!.toSorted());
    expect(unknown).toEqual(all);
  });
});

describe('the access sequence', () => {
  const [first, second, third] = defaultEmulatorRegStatus[0]!.registerTable.registerModel.groups[3]!.registers;
  const fill = (registers: EmulatorRegStatus) => {
    registers.addAdvancedRegister(first!, READ, 255);
    registers.addAdvancedRegister(second!, WRITE, 3, 'Amplifier');
    registers.addAdvancedRegister(third!, READ, 128);
    registers.addDelay(Emulator1);
  };

  it('begins with steps that have not run', () => {
    expect(change(fill).getAdvancedRegisters()).toMatchObject([
      { node: '-1: Main', state: RegisterStates.UNINITIALIZED, accessResult: -1, accessNode: 255 },
      { node: 'Amplifier', state: RegisterStates.PENDING },
      { node: '128: Broadcast' },
      { value: 10, accessNode: 254, state: RegisterStates.UNMODIFIED },
    ]);
  });

  it.each([
    {
      does: 'moves a step up',
      selected: 1,
      how: (r: EmulatorRegStatus) => r.moveAdvancedRegisterUp(1),
      order: [1, 0, 2],
      selects: 0,
    },
    {
      does: 'moves its neighbour down',
      selected: 1,
      how: (r: EmulatorRegStatus) => r.moveAdvancedRegisterDown(0),
      order: [1, 0, 2],
      selects: 0,
    },
    {
      does: 'keeps the first on top',
      selected: 0,
      how: (r: EmulatorRegStatus) => r.moveAdvancedRegisterUp(0),
      order: [0, 1, 2],
      selects: 0,
    },
    {
      does: 'copies a step',
      selected: 1,
      how: (r: EmulatorRegStatus) => r.copyAdvancedRegister(1),
      order: [0, 1, 1, 2],
      selects: 1,
    },
    {
      does: 'removes a step',
      selected: 2,
      how: (r: EmulatorRegStatus) => r.removeAdvancedRegister(1),
      order: [0, 2],
      selects: 2,
    },
  ])('$does, and selection $selected becomes $selects', ({ selected, how, order, selects }) => {
    const registers = change((draft) => {
      fill(draft);
      draft.setSelectedAdvancedRegisterTableRow(selected);
      how(draft);
    });
    const names = [first, second, third].map((register) => register!.name);
    expect(namesOf(registers.getAdvancedRegisters()).slice(0, -1)).toEqual(order.map((index) => names[index]));
    expect(registers.getSelectedAdvancedRegisterTableRow()).toBe(selects);
  });
});
