/*
 * Shows a dialog in a web page, called in the same way as the phone's. The call goes through
 * standIn: show builds the dialog, adds it to the page and opens it, and each way out closes it
 * before the caller's step runs. An answer that comes back as text, as a test presets it, is
 * matched to a button's text, and that button's step runs without a click.
 */
import type { AlertButton } from './alert';
import type * as phone from './alert';
import { standIn } from './standIns';

/** A test that presets an answer names the button to press: standIns.preset('alert', '确定'). */
export const alert: typeof phone.alert = (title, message = '', buttons = [{ text: 'OK' }], options = {}) => {
  const press = (button?: AlertButton) => button?.onPress?.();
  void standIn<string | void>('alert', [title, message], () => {
    // Unit tests have no page to show it on.
    if (typeof document !== 'undefined') show(title, message, buttons, press, options);
  }).then((text) => text && press(buttons.find((button) => button.text === text)));
};

type Show = (
  title: string,
  message: string,
  buttons: AlertButton[],
  press: (button: AlertButton) => void,
  options: phone.AlertOptions,
) => void;

/** The browser's own modal element keeps the focus inside, and a later dialog lies above an earlier one. */
const show: Show = (title, message, buttons, press, { cancelable, onDismiss }) => {
  const dialog = element('dialog', 'phone-alert');
  // A tap on the text must not carry the focus, and with it the keys, to what lies beneath.
  dialog.tabIndex = -1;
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-label', title);
  const text = element('div', 'phone-alert-text');
  if (title) text.append(element('h2', '', title));
  if (message) text.append(element('p', '', message));

  // Closing gives the focus back to what had it before, which removal alone would not do. Removal
  // then takes the element and its styles out of the page.
  const close = () => {
    dialog.close();
    dialog.remove();
  };
  const row = element('div', buttons.length > 2 ? 'phone-alert-column' : 'phone-alert-row');
  for (const button of buttons) {
    const control = element('button', button.style ?? '', button.text ?? 'OK');
    control.onclick = () => {
      close();
      press(button);
    };
    row.append(control);
  }

  // Without cancelable, which is the default, Escape and a tap beside the dialog do nothing: only
  // a button ends it.
  const dismiss = () => {
    if (!cancelable) return;
    close();
    onDismiss?.();
  };
  // The browser would close the dialog on Escape by itself, without asking for cancelable and
  // without calling onDismiss.
  dialog.oncancel = (event) => event.preventDefault();
  // The key must not reach what lies beneath, which closes on Escape as well.
  dialog.onkeyup = (event) => {
    event.stopPropagation();
    if (event.key === 'Escape') dismiss();
  };
  // A tap on the backdrop has the dialog itself as its target. Inside, the text and the buttons
  // cover it, as looks gives it no padding.
  dialog.onclick = ({ target }) => void (target === dialog && dismiss());

  dialog.append(element('style', '', looks), text, row);
  document.body.append(dialog);
  // showModal throws for an element that is not in the document, so it has to follow append.
  dialog.showModal();
  // Enter then presses the last button, the one that looks sets in bold.
  (row.lastElementChild as HTMLElement).focus();
};

/**
 * The text goes in as textContent, so markup in a title or message shows as plain characters.
 */
function element<Name extends keyof HTMLElementTagNameMap>(name: Name, className = '', text = '') {
  return Object.assign(document.createElement(name), { className, textContent: text });
}

/**
 * The order counts: the rule for destructive buttons is as specific as the grey of a row's earlier
 * ones, and wins by coming later.
 */
const looks = `
.phone-alert {
  width: min(300px, calc(100vw - 64px)); max-height: calc(100vh - 96px); padding: 0; border: 0; border-radius: 14px;
  overflow: hidden; background: #fff; color: #1f2328; text-align: center;
  font: 15px/1.5 system-ui, sans-serif; box-shadow: 0 12px 40px rgb(0 0 0 / 18%);
}
.phone-alert:focus { outline: none; }
.phone-alert[open] { display: flex; flex-direction: column; animation: phone-alert 160ms ease-out; }
.phone-alert::backdrop { background: rgb(0 0 0 / 45%); }
.phone-alert ~ .phone-alert::backdrop { background: rgb(0 0 0 / 15%); }
.phone-alert-text { flex: 1; min-height: 0; overflow-y: auto; padding: 22px 20px; }
.phone-alert h2 { margin: 0; font-size: 17px; font-weight: 600; line-height: 1.4; overflow-wrap: anywhere; }
.phone-alert p { margin: 0; color: #57606a; white-space: pre-line; overflow-wrap: anywhere; }
.phone-alert h2 + p { margin-top: 8px; }
.phone-alert-row, .phone-alert-column { display: flex; flex: none; border-top: 1px solid #e8eaed; }
.phone-alert-column { flex-direction: column; }
.phone-alert button {
  flex: 1 0 0; min-height: 48px; padding: 10px 12px; border: 0; background: none; color: #8d00c4;
  font: inherit; font-size: 16px; cursor: pointer;
}
.phone-alert-column button { flex: none; }
.phone-alert-row button + button { border-left: 1px solid #e8eaed; }
.phone-alert-column button + button { border-top: 1px solid #e8eaed; }
.phone-alert button:last-child { font-weight: 600; }
.phone-alert-row button:not(:last-child) { color: #57606a; }
.phone-alert button.destructive { color: #d1242f; }
.phone-alert button:hover, .phone-alert button:active { background: #f3f5f7; }
.phone-alert button:focus-visible { outline: 2px solid #8d00c4; outline-offset: -4px; border-radius: 10px; }
@keyframes phone-alert { from { opacity: 0; transform: scale(0.96); } }
@media (prefers-reduced-motion: reduce) { .phone-alert:focus { outline: none; }
.phone-alert[open] { animation: none; } }
`;
