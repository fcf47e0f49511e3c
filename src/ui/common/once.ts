/** For buttons that start or ask something: the second half of a double click would end it, or ask again. */
export function once(act: () => unknown) {
  return ({ detail: clicks }: { detail: number }) => {
    if (clicks < 2) act();
  };
}
