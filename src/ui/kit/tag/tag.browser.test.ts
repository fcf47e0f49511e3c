import { expect, it } from 'vitest';
import { draw } from '~/ui/kit/base/draw.fake';
import type { CvnIcon } from '~/ui/kit/icon/icon';
import { iconsMap } from '~/ui/kit/icons/map';
import { CvnTag } from './tag';

async function show(markup: string) {
  const tag = await draw(CvnTag, markup);
  const icon = tag.shadowRoot!.querySelector<CvnIcon>('cvn-icon');
  await icon?.updateComplete;
  return { box: tag.shadowRoot!.querySelector('.tag')!, icon };
}

it.each([
  { attributes: '', icon: 'info-s' },
  { attributes: 'status="error"', icon: 'error-s' },
  { attributes: 'status="warning" icon-name="warning-m"', icon: 'warning-m' },
  { attributes: 'size="sm" icon-name="warning-m"', icon: 'circle-xs' },
  { attributes: 'status="unheard-of"', icon: undefined },
])('shows the icon $icon for <cvn-tag $attributes>', async ({ attributes, icon: name }) => {
  const { icon } = await show(`<cvn-tag ${attributes}>Text</cvn-tag>`);
  const path = icon!.shadowRoot!.querySelector('path')?.getAttribute('d');
  expect(path).toBe(name && iconsMap.get(name)!.match(/ d="([^"]+)/)![1]);
});

it('keeps no room for an icon that it does not show', async () => {
  const { box, icon } = await show(
    '<cvn-tag with-icon="false"><i style="display: inline-block; width: 50px"></i></cvn-tag>',
  );
  expect(icon).toBeNull();
  expect(box.getBoundingClientRect().width).toBe(66);
});

it('takes the danger colours for errors', async () => {
  const { box } = await show('<cvn-tag emphasis="strong" status="error">Error in Audio</cvn-tag>');
  expect(getComputedStyle(box).backgroundColor).toBe('rgb(200, 26, 40)');
});
