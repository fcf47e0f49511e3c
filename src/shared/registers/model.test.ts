import { describe, expect, it } from 'vitest';
import { EmulatorType, FunctionId } from '~/shared/enums';
import { PartNumber } from '~/shared/transceivers';
import {
  ALL,
  FAVORITES,
  getRegisterDetail,
  getRegisterGroup,
  getRegisterModel,
  RegisterStates,
  SELECTED,
} from './model';

const { MAIN, SUB, ANY, UNKNOWN } = EmulatorType;
const { QN110, QN121, QN133, QN201 } = PartNumber;
const registersOf = (part: PartNumber, role: EmulatorType) =>
  getRegisterGroup(part, role).flatMap((group) => group.registers);

describe('register tables', () => {
  it.each([
    { part: QN201, role: ANY, groups: 20, registers: 1283, hidden: 0, readOnly: 193, range: [0x0001, 0x857f] },
    { part: QN201, role: MAIN, groups: 20, registers: 1283, hidden: 0, readOnly: 193, range: [0x0001, 0x857f] },
    { part: QN201, role: SUB, groups: 20, registers: 1283, hidden: 0, readOnly: 193, range: [0x0001, 0x857f] },
    { part: QN133, role: ANY, groups: 16, registers: 227, hidden: 23, readOnly: 43, range: [0, 480] },
    { part: QN133, role: MAIN, groups: 14, registers: 196, hidden: 18, readOnly: 40, range: [1, 480] },
    { part: QN133, role: SUB, groups: 16, registers: 218, hidden: 17, readOnly: 41, range: [0, 480] },
    { part: QN121, role: ANY, groups: 19, registers: 96, hidden: 30, readOnly: 34, range: [0, 242] },
    { part: QN121, role: MAIN, groups: 12, registers: 130, hidden: 0, readOnly: 22, range: [1, 480] },
    { part: QN121, role: SUB, groups: 14, registers: 153, hidden: 0, readOnly: 24, range: [0, 480] },
    { part: QN110, role: ANY, groups: 12, registers: 119, hidden: 8, readOnly: 29, range: [0, 244] },
    { part: QN110, role: MAIN, groups: 10, registers: 88, hidden: 8, readOnly: 26, range: [1, 244] },
    { part: QN110, role: SUB, groups: 12, registers: 110, hidden: 7, readOnly: 27, range: [0, 244] },
  ])('part $part, role $role', ({ part, role, groups, registers, hidden, readOnly, range }) => {
    const all = registersOf(part, role);
    const addresses = all.map(({ address }) => address);
    expect({
      groups: getRegisterGroup(part, role).length,
      registers: all.length,
      names: new Set(all.map(({ name }) => name)).size,
      addresses: new Set(addresses).size,
      hidden: all.filter((register) => !register.public).length,
      readOnly: all.filter(({ access }) => access === 'R').length,
      range: [Math.min(...addresses), Math.max(...addresses)],
      untitled: all.filter(({ description }) => !description.includes(' ')).length,
      resetsTooWide: all.filter(({ reset, width }) => !(Number.parseInt(reset, 16) < 2 ** width)).length,
    }).toEqual({
      groups,
      registers,
      names: registers,
      addresses: registers,
      hidden,
      readOnly,
      range,
      untitled: 0,
      resetsTooWide: 0,
    });
  });

  it('keeps registers that can only be written, reset values, node roles and pictures', () => {
    const wide = registersOf(QN201, ANY);
    expect(wide.filter(({ access }) => access === 'W')).toHaveLength(64);
    expect(wide.filter(({ reset }) => reset !== '0x0')).toHaveLength(80);
    expect(new Set(wide.map(({ image }) => image)).size).toBe(309);
    const bytes = registersOf(QN133, ANY);
    expect([MAIN, SUB].map((role) => bytes.filter(({ node }) => node === EmulatorType[role]).length)).toEqual([9, 31]);
    expect(bytes.filter(({ family }) => family === 'QN13x')).toHaveLength(50);
    expect(bytes.filter(({ family }) => family === 'QN13x, QN12x')).toHaveLength(58);
  });

  it('writes records in the stored form of their table', () => {
    const first = (part: PartNumber, role: EmulatorType, name: string) =>
      JSON.stringify(registersOf(part, role).find((register) => register.name === name));
    expect(first(QN133, ANY, 'PRODUCT')).toBe(
      '{"name":"PRODUCT","address":3,"description":"Product ID Register","width":8,"public":true,"access":"R","node":"BOTH","reset":"0x75","family":"QN13x, QN12x, QN11x","image":"images/RegMap1_PRODUCT.svg"}',
    );
    expect(first(QN121, SUB, 'PRODUCT')).toBe(
      '{"name":"PRODUCT","address":3,"description":"Product ID Register","group":"ID","width":8,"public":true,"access":"R","node":"BOTH","reset":"0x66","image":"images/qn12x/RegMap1_PRODUCT.svg"}',
    );
    expect(first(QN201, MAIN, 'MODB_MDCFG')).toBe(
      '{"name":"MODB_MDCFG","address":8192,"description":"Modem Configuration Register","width":16,"public":true,"access":"RW","node":"BOTH","reset":"0xA0","family":"QN20x","image":"images/qn20x/RegMap1_MODB_MDCFG.svg"}',
    );
  });
});

describe('choice of the table', () => {
  it.each([
    { part: QN121, role: MAIN, folder: 'images/qn12x/' },
    { part: QN133, role: MAIN, folder: 'images/qn13x/' },
    { part: PartNumber.UNKNOWN, role: SUB, folder: 'images/qn13x/' },
    { part: QN201, role: SUB, folder: 'images/qn20x/' },
    { part: QN201, role: UNKNOWN, folder: 'images/' },
    { part: PartNumber.UNKNOWN, role: ANY, folder: 'images/' },
  ])('takes $folder for part $part in role $role', ({ part, role, folder }) => {
    const { image } = registersOf(part, role)[0]!;
    expect(image.slice(0, image.lastIndexOf('/') + 1)).toBe(folder);
  });
});

describe('getRegisterModel', () => {
  it('puts the empty pseudo-groups in front and sorts by address', () => {
    const { groups } = getRegisterModel(FunctionId.Emulator2, QN133, true, MAIN);
    expect(groups.slice(0, 3)).toEqual([FAVORITES, SELECTED, ALL].map((name) => ({ name, registers: [] })));
    expect(groups).toHaveLength(3 + 14);
    expect(groups.flatMap(({ registers }) => registers)).toHaveLength(178);
    const crossbar = groups.find(({ name }) => name === 'Tx X-Bar')!.registers;
    expect(crossbar.slice(0, 3).map(({ name }) => name)).toEqual(['TXXBAR0', 'TXXBAR1', 'TXXBAR2']);
    expect(crossbar[31]).toMatchObject({
      functionId: FunctionId.Emulator2,
      value: 31,
      state: RegisterStates.UNINITIALIZED,
      checked: false,
      favorite: false,
    });
  });

  it('keeps groups without public registers and takes the registers of every role by default', () => {
    const { groups } = getRegisterModel(FunctionId.Emulator1, QN121, false);
    expect(groups.map(({ name }) => name).slice(0, 2)).toEqual([ALL, 'Vexa_Analog_Tuning']);
    expect(groups.filter(({ registers }) => registers.length === 0)).toHaveLength(1 + 4);
  });

  it('reads reset values of every width and letter case', () => {
    const registers = getRegisterModel(FunctionId.Emulator1, QN201, false).groups.flatMap((group) => group.registers);
    const value = (name: string) => registers.find((register) => register.name === name)?.value;
    expect(['SYS_I2CBUSADRCTL', 'MODB_MDCFG', 'MAC_ADDR_MSK_LWR[0]'].map(value)).toEqual([40960, 160, 0xffff_ffff]);
  });

  it('gives every caller entries of its own', () => {
    getRegisterModel(FunctionId.Emulator1, QN201, false).groups[1]!.registers[0]!.reset = '0x1';
    expect(registersOf(QN201, ANY)[0]!.reset).toBe('0xa000');
  });
});

describe('getRegisterDetail', () => {
  it.each([
    { address: 0x5790, part: QN201, role: SUB, name: 'MAC_RX_MIN_LEN', width: 4 },
    { address: 0x5791, part: QN201, role: SUB, name: '--', width: 0 },
    { address: 0x5686 + 2 * 6, part: QN201, role: MAIN, name: 'MAC_CECC_ERR[6]', width: 4 },
    { address: 0x857f, part: QN201, role: ANY, name: 'OTPC_SHADOW_L[63]', width: 2 },
    { address: 0x527f, part: QN201, role: ANY, name: 'MBX_TX_MSG[63]', width: 2 },
    { address: 42, part: QN133, role: MAIN, name: 'TRANSTAT', width: 1 },
    { address: 42, part: QN133, role: SUB, name: '--', width: 0 },
    { address: 42, part: QN121, role: MAIN, name: '--', width: 0 },
    { address: 188, part: QN110, role: SUB, name: 'RXMASK4', width: 1 },
  ])('names $address of part $part as $name', ({ address, part, role, name, width }) => {
    expect(getRegisterDetail(address, part, role)).toEqual({ name, address, width });
  });
});
