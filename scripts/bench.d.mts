/** What a file in `bench/` exports by default. */
export type Bench = (options: { seconds?: number }) => Promise<Figure[]>;

export interface Figure {
  what: string;
  /** Against something measured in the same run. */
  ratio: number;
  atMost?: number;
  atLeast?: number;
}
