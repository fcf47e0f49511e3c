import { css, unsafeCSS } from 'lit';

const MENU_HEIGHT = '30px';

/**
 * Room for the menu bar above the application. The page's content takes 100% of the body's height; what it fixes to the
 * window's top edge starts at --shell-menu-height.
 */
export const pageStyles = css`
  :root {
    --shell-menu-height: ${unsafeCSS(MENU_HEIGHT)};
  }
  html,
  body {
    height: 100%;
  }
  body {
    box-sizing: border-box;
    padding-top: var(--shell-menu-height);
  }
`.styleSheet!;

export const controlStyles = css`
  :host {
    color-scheme: light dark;

    --shell-ground: light-dark(#ffffff, #1f262e);
    --shell-ground-weak: light-dark(#f4f5f7, #1a2027);
    --shell-text: light-dark(#101820, #e8ebef);
    --shell-text-weak: light-dark(#5e6773, #a3abb6);
    --shell-line: light-dark(#d5d8dd, #38414b);
    --shell-field-line: light-dark(#848b95, #6c7480);
    --shell-hover: light-dark(#eceef1, #2b333c);
    --shell-accent: light-dark(#0067b9, #62aef8);
    --shell-accent-strong: light-dark(#00427a, #92c6fb);
    --shell-on-accent: light-dark(#ffffff, #101820);
    --shell-chosen: light-dark(#cfe3fc, #17436b);
    --shell-focus: light-dark(#0067b9, #62aef8);
    --shell-folder: light-dark(#d99a1c, #e2ad45);
    --shell-warning: light-dark(#b85a00, #f5a35b);
    --shell-danger: light-dark(#c81a28, #ff8690);
    --shell-shadow: light-dark(rgb(16 24 32 / 0.22), rgb(0 0 0 / 0.55));

    font: 400 13px / 20px "Inter", system-ui, "Segoe UI", "Helvetica Neue", "Liberation Sans", Arial, sans-serif;
    color: var(--shell-text);
    user-select: none;
    -webkit-user-select: none;
  }
  * {
    box-sizing: border-box;
  }
  button,
  input,
  select {
    font: inherit;
    color: inherit;
  }
  :focus-visible {
    outline: 2px solid var(--shell-focus);
    outline-offset: 1px;
  }
  .icon {
    flex: none;
    width: 16px;
    height: 16px;
    fill: none;
    stroke: currentColor;
    stroke-width: 1.3;
    stroke-linecap: round;
    stroke-linejoin: round;
  }

  /* Menu bar */
  .menu-bar {
    position: fixed;
    inset: 0 0 auto;
    z-index: 2147483647;
    display: flex;
    height: ${unsafeCSS(MENU_HEIGHT)};
    padding: 2px 4px;
    background: var(--shell-ground-weak);
    border-bottom: 1px solid var(--shell-line);
    cursor: default;
  }
  .outside {
    position: fixed;
    inset: 0;
    z-index: 2147483646;
  }
  .menu {
    position: relative;
  }
  .menu-title {
    height: 25px;
    padding: 3px 9px;
    border-radius: 4px;
    line-height: 19px;
  }
  .menu-title:hover,
  .menu-title[data-marked] {
    background: light-dark(#e3e6ea, #323b45);
  }
  .menu-items {
    position: absolute;
    top: 27px;
    left: 0;
    min-width: 220px;
    max-height: calc(100vh - 40px);
    padding: 4px;
    overflow-y: auto;
    background: var(--shell-ground);
    border: 1px solid var(--shell-line);
    border-radius: 6px;
    box-shadow: 0 6px 20px var(--shell-shadow);
  }
  .edit-menu {
    inset: auto;
    margin: 0;
    padding: 0;
    overflow: visible;
    color: inherit;
    background: none;
    border: none;
  }
  .edit-menu .menu-items {
    position: static;
    min-width: 180px;
  }
  .menu-item {
    display: grid;
    grid-template-columns: 18px 1fr auto;
    align-items: center;
    height: 26px;
    padding: 0 10px 0 4px;
    border-radius: 4px;
    white-space: nowrap;
  }
  .menu-item[data-marked] {
    color: var(--shell-on-accent);
    background: var(--shell-accent);
  }
  .menu-item[aria-disabled="true"] {
    color: var(--shell-text-weak);
    background: none;
    opacity: 0.65;
  }
  .menu-check {
    display: flex;
  }
  .menu-keys {
    padding-left: 32px;
    color: var(--shell-text-weak);
    font-size: 12px;
  }
  .menu-item[data-marked]:not([aria-disabled="true"]) .menu-keys {
    color: inherit;
    opacity: 0.85;
  }
  .menu-line {
    height: 1px;
    margin: 4px 6px;
    background: var(--shell-line);
  }

  /* Dialogs */
  .dialog {
    max-width: calc(100vw - 32px);
    max-height: calc(100vh - 32px);
    padding: 0;
    color: inherit;
    background: var(--shell-ground);
    border: 1px solid var(--shell-line);
    border-radius: 8px;
    box-shadow: 0 16px 48px var(--shell-shadow);
  }
  .dialog::backdrop {
    background: light-dark(rgb(16 24 32 / 0.25), rgb(0 0 0 / 0.45));
  }
  .title-bar {
    display: flex;
    align-items: center;
    height: 36px;
    padding: 0 6px 0 16px;
    touch-action: none;
  }
  .title-bar h1 {
    flex: 1;
    margin: 0;
    overflow: hidden;
    font-size: 13px;
    font-weight: 600;
    text-overflow: ellipsis;
    white-space: nowrap;
  }
  .icon-button {
    display: grid;
    flex: none;
    place-items: center;
    width: 26px;
    height: 26px;
    padding: 0;
    background: none;
    border: 0;
    border-radius: 4px;
  }
  .icon-button:hover {
    background: var(--shell-hover);
  }
  .icon-button:disabled {
    background: none;
    opacity: 0.35;
  }
  .buttons {
    display: flex;
    gap: 8px;
    justify-content: flex-end;
    padding: 12px 16px;
  }
  .button {
    min-width: 84px;
    height: 30px;
    padding: 0 14px;
    font-weight: 500;
    white-space: nowrap;
    background: var(--shell-ground);
    border: 1px solid var(--shell-field-line);
    border-radius: 4px;
  }
  .button:hover {
    background: var(--shell-hover);
  }
  .button[data-default] {
    color: var(--shell-on-accent);
    background: var(--shell-accent);
    border-color: var(--shell-accent);
  }
  .button[data-default]:hover {
    background: var(--shell-accent-strong);
    border-color: var(--shell-accent-strong);
  }
  .button:disabled {
    opacity: 0.45;
  }
  .name-field,
  .filter {
    height: 30px;
    padding: 0 8px;
    background: var(--shell-ground);
    border: 1px solid var(--shell-field-line);
    border-radius: 4px;
    user-select: text;
    -webkit-user-select: text;
  }
  .problem {
    margin: 0;
    color: var(--shell-danger);
  }

  /* Message box */
  .message-box {
    width: 460px;
  }
  .message-box[data-alone] {
    position: static;
    max-width: none;
    max-height: none;
    border: 0;
    border-radius: 0;
    box-shadow: none;
  }
  .message-box[data-alone] .message {
    max-height: none;
    padding-top: 20px;
  }
  .message {
    display: flex;
    gap: 16px;
    max-height: calc(100vh - 160px);
    padding: 12px 24px 8px 20px;
    overflow-y: auto;
  }
  .message-text {
    flex: 1;
    min-width: 0;
    margin-block: auto;
    overflow-wrap: anywhere;
    user-select: text;
    -webkit-user-select: text;
  }
  .message-text p {
    margin: 0;
    font-size: 14px;
    white-space: pre-wrap;
  }
  .message-text .message-detail {
    margin-top: 8px;
    color: var(--shell-text-weak);
    font-size: 13px;
  }
  .sign {
    flex: none;
    width: 32px;
    height: 32px;
    fill: none;
    stroke: var(--shell-accent);
    stroke-width: 2.4;
    stroke-linecap: round;
    stroke-linejoin: round;
  }
  .sign.warning {
    stroke: var(--shell-warning);
  }
  .sign.error {
    stroke: var(--shell-danger);
  }

  /* File dialog */
  .file-dialog[open] {
    display: grid;
    grid-template: 36px 42px minmax(0, 1fr) auto / 168px minmax(0, 1fr);
    width: 860px;
    min-width: 620px;
    height: 580px;
    min-height: 360px;
    overflow: hidden;
    resize: both;
  }
  .file-dialog .title-bar,
  .path-bar,
  .name-bar {
    grid-column: 1 / -1;
  }
  .path-bar {
    display: flex;
    gap: 2px;
    align-items: center;
    padding: 0 12px;
    border-bottom: 1px solid var(--shell-line);
  }
  .trail {
    display: flex;
    flex: 1;
    height: 28px;
    margin: 0 8px;
    overflow-x: auto;
    border: 1px solid var(--shell-line);
    border-radius: 4px;
    scrollbar-width: none;
  }
  .trail-step {
    position: relative;
    flex: none;
    padding: 0 8px;
    background: none;
    border: 0;
  }
  .trail-step + .trail-step::before {
    position: absolute;
    left: -3px;
    color: var(--shell-text-weak);
    font-weight: 400;
    content: "›";
  }
  .trail-step:hover {
    background: var(--shell-hover);
  }
  .trail-step:last-child {
    font-weight: 600;
  }
  .places {
    padding: 8px;
    overflow-y: auto;
    background: var(--shell-ground-weak);
    border-right: 1px solid var(--shell-line);
  }
  .place {
    display: flex;
    gap: 8px;
    align-items: center;
    width: 100%;
    height: 28px;
    padding: 0 8px;
    text-align: left;
    background: none;
    border: 0;
    border-radius: 4px;
  }
  .place:hover {
    background: var(--shell-hover);
  }
  .place[aria-current="true"] {
    font-weight: 600;
    background: light-dark(#e3e6ea, #2b333c);
  }
  .files {
    overflow: auto;
  }
  .files:focus-visible {
    outline-width: 1px;
    outline-offset: -1px;
  }
  .files-note {
    margin: 48px 24px;
    color: var(--shell-text-weak);
    text-align: center;
  }
  .file-head,
  .file {
    display: grid;
    grid-template-columns: minmax(160px, 1fr) 88px 192px;
    align-items: center;
    height: 26px;
  }
  .file-head {
    position: sticky;
    top: 0;
    z-index: 1;
    background: var(--shell-ground);
    border-bottom: 1px solid var(--shell-line);
  }
  .file-head button {
    display: flex;
    gap: 4px;
    align-items: center;
    height: 100%;
    padding: 0 12px;
    color: var(--shell-text-weak);
    font-size: 12px;
    background: none;
    border: 0;
  }
  .file-head .file-size {
    justify-content: flex-end;
  }
  .file {
    content-visibility: auto;
    contain-intrinsic-height: 26px;
  }
  .file:hover {
    background: var(--shell-hover);
  }
  .file[aria-selected="true"] {
    background: var(--shell-chosen);
  }
  .file span {
    overflow: hidden;
    text-overflow: ellipsis;
    white-space: nowrap;
  }
  .file > span {
    padding: 0 12px;
  }
  .file .file-name {
    display: flex;
    gap: 8px;
    align-items: center;
  }
  .file .file-size {
    text-align: right;
  }
  .file .file-size,
  .file .file-modified {
    color: var(--shell-text-weak);
    font-variant-numeric: tabular-nums;
  }
  .icon.folder {
    color: var(--shell-folder);
  }
  .icon.folder .filled {
    fill: color-mix(in srgb, currentColor 35%, transparent);
  }
  .name-bar {
    display: flex;
    flex-wrap: wrap;
    gap: 10px 8px;
    align-items: center;
    padding: 12px 16px;
    border-top: 1px solid var(--shell-line);
  }
  .name-bar .name-field {
    flex: 1;
  }
  .name-end {
    display: flex;
    gap: 8px;
    align-items: center;
    width: 100%;
  }
  .hidden-files {
    display: flex;
    gap: 6px;
    align-items: center;
  }
  .hidden-files input {
    margin: 0;
    accent-color: var(--shell-accent);
  }
  .name-end .problem {
    flex: 1;
    text-align: right;
  }

  /* New folder */
  .folder-name {
    width: 380px;
  }
  .folder-name .name-field {
    width: calc(100% - 32px);
    margin: 8px 16px 4px;
  }
  .folder-name .problem {
    min-height: 20px;
    padding: 0 16px;
  }
`.styleSheet!;
