import { standIn } from './standIns';

/** One record of a tag, as its bytes. */
export interface NdefRecord {
  tnf?: number;
  type?: number[];
  payload?: number[];
}

export interface NfcTag {
  ndefMessage?: NdefRecord[];
}

type TagListener = (tag: NfcTag) => void;

let listener: TagListener | null = null;

/** A stand-in for the NFC reader. Neither a browser nor this build has one; a test presets it. */
export const nfc = {
  isSupported: () => standIn('nfc.isSupported', [], () => false),
  isEnabled: () => standIn('nfc.isEnabled', [], () => false),
  start: () => standIn('nfc.start', [], () => {}),
  openSettings: () => standIn('nfc.openSettings', [], () => {}),

  setTagListener(next: TagListener | null) {
    listener = next;
  },

  /** Starts reading. A preset answer is the tag that then comes near. */
  async registerTagEvent() {
    const tag = await standIn<NfcTag | undefined>('nfc.registerTagEvent', [], () => undefined);
    if (tag) listener?.(tag);
  },

  unregisterTagEvent: () => standIn('nfc.unregisterTagEvent', [], () => {}),

  /** The text of a text record (its language code left out), null for records of other kinds. */
  decodeText({ tnf, type, payload }: NdefRecord): string | null {
    const isText = tnf === 1 && type?.length === 1 && type[0] === 'T'.charCodeAt(0);
    if (!isText || !payload?.length) return null;
    const [status, ...rest] = payload;
    const text = Uint8Array.from(rest.slice(status & 0x3f));
    return new TextDecoder(status & 0x80 ? 'utf-16be' : 'utf-8').decode(text);
  },
};
