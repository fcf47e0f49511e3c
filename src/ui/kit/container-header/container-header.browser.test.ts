import { expect, it, vi } from 'vitest';
import { draw } from '~/ui/kit/base/draw.fake';
import { CvnContainerHeader } from './container-header';

it('keeps a place for an icon only while it has one', async () => {
  const header = await draw(CvnContainerHeader, '<cvn-container-header heading="Settings"></cvn-container-header>');
  const headingLeft = () => header.shadowRoot!.querySelector('.heading')!.getBoundingClientRect().left;
  const alone = headingLeft();
  header.innerHTML = '<i slot="icon" style="width: 24px"></i>';
  await vi.waitFor(() => expect(headingLeft()).toBe(alone + 28));
  header.innerHTML = '';
  await vi.waitFor(() => expect(headingLeft()).toBe(alone));
});
