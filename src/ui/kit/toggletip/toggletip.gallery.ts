import { html } from 'lit';
import { row } from '~/ui/kit/gallery/row';

const text = 'Higher levels write more to the trace and slow the analyzer down.';

export const gallery = [
  row(
    'Kinds',
    html`<div style="display: flex; gap: 250px; padding: 0 0 220px 80px">
      <div>
        <button id="full">Everything</button>
        <cvn-toggletip open trigger-id="full" toggle-title="Tracing level" dismissible>
          ${text}
          <div slot="media" style="height: 40px; background: gray"></div>
          <span slot="footer">1 of 3</span>
          <button slot="action">Next</button>
        </cvn-toggletip>
      </div>
      <div>
        <button id="plain">Text</button>
        <cvn-toggletip open trigger-id="plain" placement="bottom-start">${text}</cvn-toggletip>
      </div>
      <div>
        <button id="small">Small</button>
        <cvn-toggletip open trigger-id="small" size="xs" toggle-title="Tracing level" fixed-width>Short</cvn-toggletip>
      </div>
    </div>`,
  ),
];
