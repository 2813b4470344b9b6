import { cm } from '#/framework/runtime/navigation/cm';
import { goBack, navigate } from '#/framework/runtime/navigation/navigation';

/** Says who gets the scanned text. Whatever opens the scanner sets it. */
export interface ScanParams {
  /** The page that waits for it. */
  routeName?: string;
  /** The id of the page's control that gets the text, by `onEndEditing`. */
  id?: string;
  /** The control stands in the list row of this record. */
  modelId?: string;
  /** The name of the page's method that gets the text. */
  callback?: string;
  scanCallback?: (text: string) => void;
}

/** The sign-in of a browser that waits for this phone's consent. */
export function signInCode(text: string): string | undefined {
  if (!text.startsWith('{') || !text.endsWith('}')) return undefined;
  try {
    const { type, uuid } = JSON.parse(text);
    return type === 'qrLogin' && uuid ? uuid : undefined;
  } catch {
    return undefined;
  }
}

/** Leaves the scanner and gives the text to whoever asked for it. If nobody did, the user reads it. */
export function handOver(text: string, { routeName, id, modelId, callback, scanCallback }: ScanParams = {}) {
  goBack();
  const page = routeName && cm.getPageRef(routeName);
  const controls = id && page ? [page[id], modelId && page[modelId]?.[id]] : [];
  const takers = controls.filter((control) => control?.onEndEditing);
  for (const control of takers) control.onEndEditing(text);

  const isMethod = routeName && callback;
  if (isMethod && page?.[callback]) page[callback](text);
  else if (!isMethod && scanCallback) scanCallback(text);
  else if (!takers.length) navigate('ScanResultViewer', { content: text });
}
