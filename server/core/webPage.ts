/** Text as it may stand in a page or an attribute of it. */
export const escapeHtml = (text: unknown) =>
  String(text ?? '').replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** A font size, as the app means it: a member who wants larger texts has them in its web views, too. */
export const grown = (size: number) => `calc(${size}px + var(--grown, 0px))`;

/** The ground of main buttons, as in the app. */
export const mainGround = 'linear-gradient(270deg, #7948ea, #ac33c1)';

/** A small web page for a phone. `look` are its styles; `body` is HTML. */
export const webPage = ({ title, look, body }: { title: string; look: string; body: string }) => `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<style>
  body { margin: 0; color: #444; font: ${grown(15)}/1.8 -apple-system, 'Segoe UI', Roboto, Helvetica, Arial, sans-serif; }
  h1 { font-size: ${grown(22)}; }
  h2 { font-size: ${grown(16)}; }${look}
</style>
${body}`;
