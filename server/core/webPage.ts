/** Text as it may stand in a page or an attribute of it. */
export const escapeHtml = (text: unknown) =>
  String(text ?? '').replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** A small web page for a phone. `look` are its styles; `body` is HTML. */
export const webPage = ({ title, look, body }: { title: string; look: string; body: string }) => `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<style>
  body { margin: 0; color: #444; font: 15px/1.8 system-ui, sans-serif; }${look}
</style>
${body}`;
