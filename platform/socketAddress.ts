/** A server named without a scheme is reached like the page itself: securely from a secure page. */
export function socketAddress(server: string, port?: string | number) {
  const secure = Number(port) === 443 || globalThis.location?.protocol === 'https:';
  const address = /^\w+:\/\//.test(server) ? server.replace(/^http/, 'ws') : `${secure ? 'wss' : 'ws'}://${server}`;
  return port ? `${address}:${port}` : address;
}
