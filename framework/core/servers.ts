import { uriconfig } from '#/framework/core/config';
import { isWebAddress } from '#/framework/core/files/attachment';

function originOf(address: unknown) {
  try {
    return new URL(String(address)).origin;
  } catch {
    return undefined;
  }
}

/** Whether the address lies on one of these servers; without a list, on one that the app is configured with. */
export function isServedBy(address: unknown, servers = Object.values(uriconfig).filter(isWebAddress)) {
  const origin = originOf(address);
  return !!origin && servers.some((server) => originOf(server) === origin);
}
