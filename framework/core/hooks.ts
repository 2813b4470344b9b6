/**
 * What the core needs from the rooms above it. The runtime fills these in when it loads;
 * until then they do nothing, so the core runs without any screen.
 */
export type Message = string | { msg: string; detail?: string };

export const hooks = {
  /** Shows a notice in the message bar. Types: success, error, info, warn. */
  showMessage: (_message: Message, _type?: string): void => {},
  /** The server answered 401: take the user to sign-in, once. */
  signInRequired: (): void => {},
  /** Closes the login view that a theme shows over the current page. */
  dismissLoginModal: (): void => {},
  /** Whether all files of these records have reached the server. Only forms add some. */
  areFilesUploaded: (_records: readonly object[]): boolean => true,
};
