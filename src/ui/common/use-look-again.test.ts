import { expect, it } from 'vitest';
import { takeUnlessDropped } from './use-look-again';

it('hands on no answer that was dropped before it came', async () => {
  const taken: string[] = [];
  const answers = ['wanted', 'dropped'].map((text) => Promise.resolve(text));
  const [, drop] = answers.map((asked) => takeUnlessDropped(asked, (answer) => taken.push(answer)));
  drop!();
  await Promise.all(answers);
  expect(taken).toEqual(['wanted']);
});
