/** Commands of the browser's own editor, by what their button shows. A command with ":" has a value. */
const commands = {
  '<b>B</b>': 'bold',
  '<i>I</i>': 'italic',
  '<u>U</u>': 'underline',
  '<s>S</s>': 'strikeThrough',
  H1: 'formatBlock:h1',
  H2: 'formatBlock:h2',
  '¶': 'formatBlock:p',
  '❝': 'formatBlock:blockquote',
  '•': 'insertUnorderedList',
  '1.': 'insertOrderedList',
  '⇤': 'justifyLeft',
  '↔': 'justifyCenter',
  '⇥': 'justifyRight',
  '<span style="color:#d4380d">A</span>': 'foreColor:#d4380d',
  '<span style="background:#ffe58f">A</span>': 'hiliteColor:#ffe58f',
  '✕': 'removeFormat',
  '↶': 'undo',
  '↷': 'redo',
};

/**
 * Each command travels in a `data-command` attribute to the page's click handler, which splits it
 * at ":" and calls `run`: "formatBlock:h1" becomes run('formatBlock', 'h1'), and "bold" has no
 * value. `run` takes two arguments, so a value must not contain ":" itself, and a double quote
 * would end the attribute. The look goes in as HTML, which is how "<b>B</b>" shows a bold B.
 * Buttons stand in the order of the entries above; a key that is a plain whole number, such as
 * "1", would jump to the front, but "1." does not.
 */
const buttons = Object.entries(commands).map(([look, command]) => `<button data-command="${command}">${look}</button>`);

/**
 * A page that edits rich text. It posts `{html}` after each change, and `{insert: 'image' | 'video'}` when it wants one;
 * `insertMedia(kind, address)` puts it where the cursor was.
 */
export const editorPage = `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<style>
  html, body { height: 100%; margin: 0; }
  body { display: flex; flex-direction: column; font: 16px/1.6 system-ui, sans-serif; color: #222; }
  #text { flex: 1; min-height: 0; overflow-y: auto; padding: 16px; outline: none; overflow-wrap: anywhere; }
  #text:empty::before { content: '请输入'; color: #bbb; }
  #text img, #text video { max-width: 100%; }
  blockquote { margin: 8px 0; padding-left: 12px; border-left: 3px solid #ddd; }
  #bar { display: flex; overflow-x: auto; border-top: 1px solid #e6e6e6; background: #fafafa; }
  button { flex: none; min-width: 44px; height: 44px; border: 0; background: none; color: #444; font: inherit; }
  button:active { background: #eee; }
</style>
<div id="text" contenteditable="true" aria-label="正文"></div>
<div id="bar">
  <button data-insert="image">图片</button><button data-insert="video">视频</button>${buttons.join('')}
</div>
<script>
  const text = document.getElementById('text');
  const post = (message) => ReactNativeWebView.postMessage(JSON.stringify(message));
  let place;
  document.addEventListener('selectionchange', () => {
    const selection = getSelection();
    if (selection.rangeCount && text.contains(selection.anchorNode)) place = selection.getRangeAt(0).cloneRange();
  });
  const run = (command, value) => {
    text.focus();
    if (place) {
      getSelection().removeAllRanges();
      getSelection().addRange(place);
    }
    document.execCommand(command, false, value);
  };
  text.oninput = () => post({ html: text.innerHTML });
  document.getElementById('bar').onmousedown = (event) => event.preventDefault();
  document.getElementById('bar').onclick = ({ target }) => {
    const { command, insert } = target.closest('button')?.dataset ?? {};
    if (command) run(...command.split(':'));
    if (insert) post({ insert });
  };
  function insertMedia(kind, address) {
    const element = document.createElement(kind === 'image' ? 'img' : 'video');
    element.src = address;
    if (kind === 'video') element.controls = true;
    run('insertHTML', element.outerHTML);
  }
</script>`;
