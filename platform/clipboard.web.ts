import type * as phone from './clipboard';

let copied = '';

export const clipboard: typeof phone.clipboard = {
  async set(text) {
    copied = text;
    // Browsers have `clipboard` only for pages from a safe address.
    if (globalThis.navigator?.clipboard) await navigator.clipboard.writeText(text).catch(() => copySelected(text));
    else if (typeof document !== 'undefined') copySelected(text);
  },

  /** Browsers ask before a page may read. After a refusal it still gets what the app itself has copied. */
  get: async () => (await globalThis.navigator?.clipboard?.readText().catch(() => copied)) ?? copied,
};

function copySelected(text: string) {
  const field = document.body.appendChild(document.createElement('textarea'));
  field.value = text;
  field.select();
  document.execCommand('copy');
  field.remove();
}
