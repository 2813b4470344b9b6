import { uriconfig } from '#/framework/core/config';

/** The address with the project's name, for the server's own pages. One with a "%" has been encoded before. */
export function explorerAddress(uri: string = uriconfig.webExplorerDefaultAddress ?? uriconfig.url) {
  const address = `${uri}${uri.includes('?') ? '&' : '?'}pn=${uriconfig.projectName}`;
  return address.includes('%') ? address : encodeURI(address);
}

/** The address itself can ask for the whole screen. */
export const wantsNoBar = (address: string, navibar?: string) =>
  (/.navibar=([^&]*)/i.exec(address)?.[1] ?? navibar)?.toLowerCase() === 'hide';
