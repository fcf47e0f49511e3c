import { css, unsafeCSS } from 'lit';
import { color, fontFamily } from '~/ui/kit/base/tokens';

const ROLES = { success: 'success', warning: 'warning', error: 'danger', highlight: 'highlight' };
const VARIANTS = { subtle: 'default', strong: 'strong' };

/** Colours of every status but info, which all others fall back to. */
const looks = Object.entries(ROLES).flatMap(([status, role]) =>
  Object.entries(VARIANTS).map(([emphasis, variant]) => {
    const part = (name: string) => color(`notification-${role}-${variant}-${name}`);
    return `
      .${emphasis}.${status} {
        color: ${part('text')};
        background: ${part('background')};
        ${emphasis === 'subtle' ? `border-color: ${part('border')};` : ''}
      }
      .${emphasis}.${status} cvn-icon { color: ${part('icon')}; }
    `;
  }),
);

export const styles = css`
  .tag {
    display: inline-flex;
    gap: 4px;
    align-items: center;
    box-sizing: border-box;
    max-width: 100%;
    padding: 2px 8px;
    overflow: hidden;
    border-radius: 4px;
    font: 400 14px / 20px ${fontFamily};
    vertical-align: middle;
    color: ${color('notification-info-default-text')};
    background: ${color('notification-info-default-background')};
  }
  .tag cvn-icon {
    flex: none;
    color: ${color('notification-info-default-icon')};
  }
  .subtle {
    padding: 1px 7px;
    border: 1px solid ${color('notification-info-default-border')};
  }
  .strong {
    color: ${color('notification-info-strong-text')};
    background: ${color('notification-info-strong-background')};
  }
  .strong cvn-icon {
    color: ${color('notification-info-strong-icon')};
  }
  .sm {
    font-size: 12px;
    line-height: 14px;
  }
  /* The dot's picture is 12 px wide. */
  .sm cvn-icon {
    zoom: 0.5;
  }
  .fullWidth {
    display: flex;
    width: 100%;
    padding-block: 5px; /* its text may take several lines */
  }
  ${unsafeCSS(looks.join('\n'))}
`;
