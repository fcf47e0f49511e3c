import { afterEach, expect, it, vi } from 'vitest';
import { CvnContainerHeader } from './container-header';

afterEach(() => document.body.replaceChildren());

it('keeps a place for an icon only while it has one', async () => {
  CvnContainerHeader.register();
  document.body.innerHTML = '<cvn-container-header heading="Settings"></cvn-container-header>';
  const header = document.querySelector<CvnContainerHeader>('cvn-container-header')!;
  await header.updateComplete;
  const headingLeft = () => header.shadowRoot!.querySelector('.heading')!.getBoundingClientRect().left;
  const alone = headingLeft();
  header.innerHTML = '<i slot="icon" style="width: 24px"></i>';
  await vi.waitFor(() => expect(headingLeft()).toBe(alone + 28));
  header.innerHTML = '';
  await vi.waitFor(() => expect(headingLeft()).toBe(alone));
});
