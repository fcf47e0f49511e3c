import { qn11x } from './data/qn11x';
import { lackingGroups, lackingRegisters, ownRegisters, qn12xAll } from './data/qn12x';
import { publicByRole, qn13x } from './data/qn13x';
import { qn20x } from './data/qn20x';
import type { RegisterNames, RegisterRow, RegisterRows, Unusual } from './rows';

export interface RegisterRecord {
  /** Unique within its table, as is the address. */
  name: string;
  address: number;
  description: string;
  group?: string;
  /** Bits: 8 in the first generation, 16 or 32 in the second. */
  width: number;
  /** False: named in logs, never offered to the user. */
  public: boolean;
  access: 'R' | 'RW' | 'W';
  /** Alone decides which role has the register; remarks in the description do not. */
  node: 'MAIN' | 'SUB' | 'BOTH';
  reset: string;
  family?: string;
  /** Picture below the `families` folder. */
  image: string;
}

export interface RegisterGroup {
  group: string;
  registers: RegisterRecord[];
}

/** The registers of one family and role. Built when first asked for: most sessions need one or two of the twelve. */
export class RegisterTable {
  #groups: RegisterGroup[] | undefined;
  #byAddress: Map<number, RegisterRecord> | undefined;

  constructor(private readonly build: () => RegisterGroup[]) {}

  get groups() {
    this.#groups ??= this.build();
    return this.#groups;
  }

  /** The register at an address, offered to the user or not. */
  find(address: number) {
    this.#byAddress ??= new Map(this.groups.flatMap(({ registers }) => registers.map((one) => [one.address, one])));
    return this.#byAddress.get(address);
  }
}

/** One map serves every role of the second generation. */
export const registerGroupsQn2xxAll = new RegisterTable(() =>
  qn20x.map(({ group, registers }) => ({
    group,
    registers: registers.flatMap((row) => wideRegisters(group, row)).sort((a, b) => a.address - b.address),
  })),
);
export const registerGroupsQn2xxMain = registerGroupsQn2xxAll;
export const registerGroupsQn2xxSub = registerGroupsQn2xxAll;

export const registerGroupsQn13xAll = new RegisterTable(() => byteRegisters(qn13x, ''));
export const registerGroupsQn13xMain = new RegisterTable(() => byteRegisters(qn13x, 'qn13x/', 'MAIN', qn13xByRole));
export const registerGroupsQn13xSub = new RegisterTable(() => byteRegisters(qn13x, 'qn13x/', 'SUB', qn13xByRole));

export const registerGroupsQn12xAll = new RegisterTable(() => byteRegisters(pick(qn12xAll), '', undefined, qn12xAny));
export const registerGroupsQn12xMain = new RegisterTable(() => byteRegisters(qn12x(), 'qn12x/', 'MAIN', qn12xByRole));
export const registerGroupsQn12xSub = new RegisterTable(() => byteRegisters(qn12x(), 'qn12x/', 'SUB', qn12xByRole));

export const registerGroupsQn11xAll = new RegisterTable(() =>
  byteRegisters(pick(qn11x), 'qn11x/', undefined, qn11xOwn),
);
export const registerGroupsQn11xMain = new RegisterTable(() => byteRegisters(pick(qn11x), 'qn11x/', 'MAIN', qn11xOwn));
export const registerGroupsQn11xSub = new RegisterTable(() => byteRegisters(pick(qn11x), 'qn11x/', 'SUB', qn11xOwn));

/** What a table says otherwise than the rows that it is built from. */
type Changes = (name: string) => Unusual;

const qn13xByRole: Changes = (name) => (publicByRole.includes(name) ? { public: true } : {});

const qn12xByRole: Changes = (name) => ({ CAPABILITY: { reset: '0x01' }, PRODUCT: { reset: '0x66' } })[name] ?? {};

const qn12xAny: Changes = (name) => ({
  family: 'QN11x, QN13x',
  ...{ CAPABILITY: { reset: '0x01' }, PRODUCT: { reset: '0x71' }, VERSION: { reset: '0x11' } }[name],
  // The only table in which the PRBS error counters can be written.
  ...(name.startsWith('ERRCNT') && { access: undefined }),
});

const qn11xOwn: Changes = (name) =>
  ({ PRODUCT: { reset: '0x64' }, PTSTMODE: { public: true }, TM1KEY: { public: true } })[name] ?? {};

/** The registers that the parts of family QN12x have of those of QN13x. */
function qn12x(): RegisterRows[] {
  return qn13x
    .filter(({ group }) => !lackingGroups.includes(group))
    .map(({ group, registers }) => ({
      group,
      registers: registers.filter(([name]) => !lackingRegisters.includes(name)),
    }));
}

function pick(groups: RegisterNames[]): RegisterRows[] {
  const rows = new Map([...qn13x.flatMap(({ registers }) => registers), ...ownRegisters].map((row) => [row[0], row]));
  return groups.map(({ group, registers }) => ({ group, registers: registers.map((name) => rows.get(name)!) }));
}

/** First generation. Tables with the shared pictures (no folder) name the families, the others repeat the group. */
function byteRegisters(groups: RegisterRows[], folder: string, role?: 'MAIN' | 'SUB', changes: Changes = () => ({})) {
  const record = (group: string, [name, address, description, unusual]: RegisterRow): RegisterRecord => {
    const own = { ...unusual, ...changes(name) };
    return {
      name,
      address,
      description,
      ...(folder && { group }),
      width: 8,
      public: own.public ?? true,
      access: own.access ?? 'RW',
      node: own.node ?? 'BOTH',
      reset: own.reset ?? '0x00',
      ...(!folder && { family: own.family ?? 'QN13x, QN12x, QN11x' }),
      image: `images/${folder}RegMap1_${name}.svg`,
    };
  };
  return groups
    .map(({ group, registers }) => ({
      group,
      registers: registers
        .map((row) => record(group, row))
        .filter(({ node }) => !role || node === 'BOTH' || node === role),
    }))
    .filter(({ registers }) => registers.length > 0);
}

/** Second generation: one register, or the elements of an array. */
function wideRegisters(group: string, [name, address, description, unusual = {}]: RegisterRow): RegisterRecord[] {
  const [, array, from, to] = /^(\w+)\[(\d+)\.\.(\d+)\]$/.exec(name) ?? [];
  const count = array ? Number(to) - Number(from) + 1 : 1;
  return Array.from({ length: count }, (_, index) => ({
    name: `${group}_${array ? `${array}[${Number(from) + index}]` : name}`,
    address: address + index * (unusual.step ?? 1),
    description,
    width: group === 'MAC' ? 32 : 16,
    public: true,
    access: unusual.access ?? 'RW',
    node: 'BOTH',
    reset: unusual.reset ?? '0x0',
    family: 'QN20x',
    image: `images/qn20x/${unusual.picture ?? `RegMap1_${array ?? name}`}.svg`,
  }));
}
