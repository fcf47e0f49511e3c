/** How the data files write registers down: name, address, title, then only what differs from the usual. */
export type RegisterRow = [name: string, address: number, description: string, unusual?: Unusual];

export interface Unusual {
  /** "RW" where nothing is said. */
  access?: 'R' | 'W';
  /** "BOTH" where nothing is said. */
  node?: 'MAIN' | 'SUB';
  reset?: string;
  /** False: named in logs, never offered to the user. */
  public?: boolean;
  family?: string;
  /** Distance between the elements of an array, whose name ends in a range such as "[0..3]". */
  step?: number;
  /** Picture that is not named after the register. */
  picture?: string;
}

export interface RegisterRows {
  group: string;
  registers: RegisterRow[];
}

export interface RegisterNames {
  group: string;
  registers: string[];
}
