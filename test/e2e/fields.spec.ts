/*
 * Checks form fields in the browser, from typing, choosing, scanning and recording to validation,
 * saving and reopening. While the file loads, a QR code is written as a short film, and the
 * browser is started with it as its camera. Before each test the server is reset, a member signs
 * in and the page Fields is opened; tests about other fields then open a page of their own. Most
 * steps go through the visible controls, but some reach into the page through the global app to
 * call a field's methods as a page's code would.
 */
import { writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, type Locator } from '@playwright/test';
import { create } from 'qrcode';
import { chromium } from '../../scripts/chromium';
import { button, choosePictures, confirm, fillIn, open, press, scrollTo, server, signIn, test, text } from './app';

/** The framework, as the app gives it to tests. */
declare const app: any;

/**
 * Both drawn into the camera's film and expected from the scan, so the two cannot drift apart.
 */
const code = 'SY-20261225-0168';

/** A film for the browser's stand-in of a camera, which sees nothing but this code. */
function filmOf(text: string) {
  const { modules } = create(text, {});
  // Readers of QR codes need a light margin of four modules around the code. Each module becomes a
  // square of 8 pixels.
  const [edge, scale] = [4, 8];
  // A code of 21 modules gives 8 × (21 + 8) = 232 pixels. The side is always a multiple of 8 and
  // thus even, as the halved colour planes require.
  const side = scale * (modules.size + 2 * edge);
  // Points in the margin lie outside the code and count as light. The matrix is asked for row
  // before column, hence y before x.
  const isDark = (x: number, y: number) => Math.min(x, y) >= 0 && Math.max(x, y) < modules.size && modules.get(y, x);
  // Pixels 0 to 7 give module -4, the outermost margin, and pixel 32 gives module 0, the first of
  // the code.
  const moduleAt = (point: number) => Math.floor(point / scale) - edge;
  // The brightness plane, row by row: the remainder of the index is the column, the quotient the
  // row. 255 is white and 0 is black.
  const light = Buffer.alloc(side * side, 255).map((white, at) =>
    isDark(moduleAt(at % side), moduleAt(Math.floor(at / side))) ? 0 : white,
  );
  // In 4:2:0 each of the two colour planes has a quarter of the pixels, so together they take
  // half. 128 in both means no colour.
  const noColours = Buffer.alloc(light.length / 2, 128);
  // The format is one line of text for the film and one for each frame, followed by the raw
  // planes. A single frame will do, since the picture never changes.
  const head = Buffer.from(`YUV4MPEG2 W${side} H${side} F10:1 C420jpeg\nFRAME\n`);
  const path = join(tmpdir(), 'camera.y4m');
  // Written synchronously, so the film is complete before a browser can be started with its path.
  writeFileSync(path, Buffer.concat([head, light, noColours]));
  return path;
}

// These tests run one after the other, in one browser with settings of its own.
test.describe.configure({ mode: 'default' });

// The browser is started with these options, so they stand at the top level and hold for the whole
// file. The fake interface grants the camera and the microphone without asking.
test.use({
  launchOptions: {
    executablePath: chromium(),
    args: [
      '--use-fake-ui-for-media-stream',
      '--use-fake-device-for-media-stream',
      `--use-file-for-fake-video-capture=${filmOf(code)}`,
    ],
  },
});

test.beforeEach(async ({ page }) => {
  await server(page, 'reset');
  await signIn(page);
  await open(page, 'Fields');
});

test('every kind of field is checked, saved and reopened unchanged', async ({ page }) => {
  // Takes the place of the imported press within this test. Names must match exactly, as 录音 is
  // also part of 开始录音 and 停止录音.
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  // The default value shows that the new record has arrived. Saving before that would test
  // nothing.
  await expect(page.getByLabel('每日用量')).toHaveValue('1');
  await press('保存');
  // A required field that is empty shows the reason in the place of its placeholder.
  for (const name of ['标题', '商品']) await expect(page.getByLabel(name)).toHaveAttribute('placeholder', '不能为空');

  await fillIn(page, { 标题: '龙井试喝', 栏目: '没有的栏目', 花费: '168.5', 一句话: '豆香清甜', 正文: '<b>第一泡</b>最香' });
  // The unknown 栏目 is not kept: the placeholder can only be seen in an emptied box, and it gives
  // the reason.
  await expect(page.getByLabel('栏目')).toHaveAttribute('placeholder', '查询结果为空');
  await fillIn(page, { 栏目: '健康' });
  await page.getByRole('button', { name: '查找' }).first().click();
  await press('明前龙井茶');

  await press('扫一扫');
  await expect(page.getByLabel('溯源码')).toHaveValue(code);

  // The button's name is the field's title, followed by what is chosen already.
  const choose = (name: string) => page.getByRole('button', { name }).click();
  for (const name of ['开始日期', '提醒时间']) {
    await choose(name);
    // Accepts what the picker offers, so the test names no day or time of its own.
    await press('确定');
  }
  await choose('购买地区');
  for (const name of ['江苏省', '徐州市', '鼓楼区']) await press(name);
  await press('加');
  await press('4星');
  await page.getByRole('radio', { name: '明显' }).click();
  for (const name of ['易冲泡', '味道好']) await page.getByRole('checkbox', { name }).click();
  await page.getByRole('switch', { name: '公开' }).click();

  await press('录音');
  await press('开始录音');
  // Waits until a second has been recorded, so that there is some sound to attach.
  await expect(page.getByText('1s')).toBeVisible();
  await press('停止录音');
  await press('确定');
  await expect(page.getByText(/^1 个附件/)).toBeVisible();

  // The accessibility tree as text holds the names and values of all the fields, so one comparison
  // covers them together.
  const filled = await page.locator('body').ariaSnapshot();
  await press('保存');
  await page.getByRole('alertdialog').getByRole('button').click();
  await open(page, 'Fields');
  // ariaSnapshot does not wait for a certain content, so the saved record has to be on the page
  // first.
  await expect(page.getByLabel('标题')).toHaveValue('龙井试喝');
  expect(await page.locator('body').ariaSnapshot()).toBe(filled);

  await page.getByRole('button', { name: /^\d{14}/ }).click();
  await expect(page.getByRole('button', { name: /^(播放|暂停)$/ })).toBeVisible();
  await press('关闭');
  await press('只读');
  // Read-only, the text shows its markup as bold print, and no box is left to type in.
  await expect(page.getByText('第一泡')).toHaveCSS('font-weight', '700');
  await expect(page.getByRole('textbox')).toHaveCount(0);
});

/** Fills a field as a phone does that knows the member: without the focus. */
const autofill = (field: Locator, text: string) =>
  field.evaluate((input: HTMLInputElement, value) => {
    // React keeps its own record of an input's value through a setter on the element. The setter
    // of the prototype passes that by, so the event below counts as a change; a plain assignment
    // would be taken for no news.
    Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(input, value);
    // React listens further up in the document, so the event has to bubble.
    input.dispatchEvent(new Event('input', { bubbles: true }));
  }, text);

test('what is typed right before saving is checked first, and then saved', async ({ page }) => {
  await autofill(page.getByLabel('标题'), '龙井试喝');
  await fillIn(page, { 商品: '明前龙井茶', 栏目: '没有的栏目' });
  // The button is held for 200 ms. The field loses the focus when the mouse goes down, so its
  // check begins before the click is complete.
  const save = () => page.getByRole('button', { name: '保存', exact: true }).click({ delay: 200 });
  await save();
  await expect(text(page, '"栏目"查询结果为空')).toBeVisible();

  // Slows down the check of 栏目, so that 保存 is pressed while it is still running. The save has to
  // wait for it.
  await server(page, 'reply', { path: '/data/query', delay: 1000 });
  await fillIn(page, { 栏目: '健康' });
  await save();
  await page.getByRole('alertdialog').getByRole('button').click();
  await open(page, 'Fields');
  for (const [name, value] of Object.entries({ 标题: '龙井试喝', 商品: '明前龙井茶', 栏目: '健康' })) {
    await expect(page.getByLabel(name)).toHaveValue(value);
  }
});

test('a refused value gives way to the former one, and stops the save that was pressed with it', async ({ page }) => {
  const phone = page.getByLabel('手机号');
  await fillIn(page, { 商品: '明前龙井茶', 标题: '龙井试喝', 手机号: '13800138000' });
  // The new number differs from the former one in its second digit alone: 138 is accepted, 128 is
  // refused.
  await fillIn(page, { 标题: '龙井', 手机号: '12800138000' });
  await press(page, '保存');
  await expect(page.getByRole('alert').getByText('手机号格式不正确')).toBeVisible();
  await expect(phone).toHaveValue('13800138000');
  // Had the save gone through, its dialog would be open here.
  await expect(page.getByRole('alertdialog')).toHaveCount(0);

  // The next save keeps the former value.
  await fillIn(page, { 标题: '龙井试喝' });
  await press(page, '保存');
  await confirm(page);
  await open(page, 'Fields');
  await expect(phone).toHaveValue('13800138000');
});

test('the first field that is missing comes into sight, whatever its kind, and says so', async ({ page }) => {
  await fillIn(page, { 商品: '明前龙井茶', 标题: '龙井试喝' });
  await page.evaluate(() => {
    // These three are filled without a text box, by stars, tags and a recording, and are made
    // required only for this test.
    const form = app.findPage('Fields');
    for (const id of ['MbFormScore_theScore', 'MbTagView_feelings', 'MbFormAttachment_theVoice']) form[id].setRequired(true);
  });
  // Scrolls to another field, so that the missing one has to be brought into sight by the save.
  await page.getByText('公开').scrollIntoViewIfNeeded();
  const reasons = text(page, '不能为空');
  await page.getByRole('button', { name: '保存', exact: true }).click();
  // Three and no more, since 商品 and 标题 were filled above.
  await expect(reasons).toHaveCount(3);
  await expect(reasons.first()).toBeInViewport();
  await page.getByRole('button', { name: '4星' }).click();
  await expect(reasons).toHaveCount(2);
});

test('a limit is for composed words, and takes nothing but what was typed last', async ({ page }) => {
  // Only the DevTools protocol can put unfinished pinyin into a field, as fill and type enter
  // finished text.
  const keyboard = await page.context().newCDPSession(page);
  /** Types a word as a Chinese keyboard does: its pinyin stands in the text until it becomes the word. */
  const compose = async (letters: string, word: string) => {
    // For 'xi' the field shows 'x' and then 'xi', and insertText puts the word in place of the
    // letters.
    for (let end = 1; end <= letters.length; end++) {
      await keyboard.send('Input.imeSetComposition', { text: letters.slice(0, end), selectionStart: end, selectionEnd: end });
    }
    await keyboard.send('Input.insertText', { text: word });
  };
  const note = page.getByLabel('一句话');
  // 98 characters of the 100 allowed, with room for two more between the two runs.
  const [start, end] = ['茶'.repeat(50), '香'.repeat(48)];
  await note.fill(start + end);
  await note.evaluate((field: HTMLTextAreaElement) => field.setSelectionRange(50, 50));
  await compose('xi', '嘻');
  // After 嘻 the text has 99 characters, and the four letters take it to 103 for a while without
  // being cut. 哈哈 would make 101, so only its first character stays, and the text after the cursor
  // loses nothing.
  await compose('haha', '哈哈');
  await expect(note).toHaveValue(`${start}嘻哈${end}`);
  await expect(text(page, '100/100')).toBeVisible();

  await page.keyboard.press('Backspace');
  // After the Backspace there are 99 characters. The emoji counts as two and would make 101, so it
  // is refused whole and not cut in half. The 哈 that follows fits again.
  await keyboard.send('Input.insertText', { text: '😀' });
  await compose('ha', '哈');
  await expect(note).toHaveValue(`${start}嘻哈${end}`);
});

test('a box can always be left, and says beside it why a text was not taken', async ({ page }) => {
  await open(page, 'Actions');
  // Locators search anew at each use. While the phone box shows an error in its placeholder, phone
  // finds nothing, hence the other lookup below.
  const [phone, password] = [page.getByPlaceholder('手机号'), page.getByPlaceholder('密码')];
  await phone.focus();
  await password.fill('secret');
  // Ten digits, one too few.
  await phone.fill('1380013800');
  await password.focus();
  // The focus could move on, and the box was emptied with the reason as its placeholder.
  await expect(page.getByPlaceholder('输入格式有误，请检查后重新后输入！')).toHaveValue('');
  // The country code, the spaces and the hyphen are dropped, which leaves the eleven digits.
  await page.getByPlaceholder('输入格式有误，请检查后重新后输入！').fill('+86 138-0013 8000');
  await expect(phone).toHaveValue('13800138000');
});

test('who chooses several again begins with them, and ticks as fast as he likes', async ({ page }) => {
  await open(page, 'More');
  const teas = page.getByLabel('茶叶', { exact: true });
  // The second round opens with 龙井 and 毛尖 ticked. Its click on 龙井 takes that tick away and the one
  // on 普洱 adds one, which leaves 毛尖 and 普洱. Without the former choice it would end as 龙井 and 普洱.
  for (const names of [['龙井', '毛尖'], ['龙井', '普洱']]) {
    await page.getByRole('button', { name: '查找' }).first().click();
    for (const name of names) await page.getByRole('checkbox', { name }).click();
    await page.getByRole('button', { name: '确定' }).click();
  }
  await expect(teas).toHaveValue('毛尖,普洱');
});

test('a search begins with its button or Enter, and never moves the row that is tapped', async ({ page }) => {
  await open(page, 'More');
  await page.getByRole('button', { name: '查找' }).first().click();
  const [words, rows] = [page.getByPlaceholder('名称'), page.getByRole('checkbox')];
  await words.fill('普');
  // 龙井 does not contain 普, so it can be ticked only because typing alone has not filtered the
  // rows.
  await page.getByRole('checkbox', { name: '龙井' }).click();
  await expect(page.getByRole('checkbox', { name: '龙井', checked: true })).toBeVisible();
  await press(page, '查找');
  await expect(rows).toHaveText(['普洱']);
  await words.fill('白');
  await words.press('Enter');
  await expect(rows).toHaveText(['白茶']);
});

test('what a search finds begins at the top, however far the list had been scrolled', async ({ page }) => {
  // The field's method can be called only once the page is there.
  await expect(page.getByLabel('商品')).toBeVisible();
  await page.evaluate(() => {
    const searchFields = [{ name: 'Fname', label: '名称' }];
    app.cm.getPageRef(app.config.findRouteName('Fields')).MbFormLookup_theGoods.lookup({ returnFields: { Fgoods: 'Fname' }, searchFields });
  });
  // This row lies far down the list and is not among the results, so a list that kept its position
  // would not show their beginning.
  await scrollTo(page, '洋甘菊护手霜');
  await page.getByPlaceholder('名称').fill('茶');
  await press(page, '查找');
  await expect(text(page, '洋甘菊护手霜')).toHaveCount(0);
  await expect(text(page, '明前龙井茶')).toBeInViewport();
});

test('pages fill fields, and open what a press on them opens', async ({ page }) => {
  /** Calls a method of a field on the page, and answers the record's fields of these names. */
  const call = ([id, method, ...given]: [string, string, ...unknown[]], ...names: string[]) =>
    page.evaluate(async ([id, method, given, names]) => {
      const form = app.findPage('Fields');
      // Awaited, so that the record is read only after the field has dealt with the value.
      await form[id][method](...given);
      return names.map((name) => form.MbDataSet_myReport.curRecord[name]);
    }, [id, method, given, names] as const);
  await expect(page.getByLabel('每日用量')).toHaveValue('1');
  // The unit is dropped and the record gets a number, not a string.
  expect(await call(['MbFormField_expenses', 'onChangeText', '12.5元'], 'Fprice')).toEqual([12.5]);
  expect(await call(['MbFormCascade_province', 'onChangeText', '江苏省/徐州市'], 'Fprovince', 'Fcity')).toEqual(['江苏省', '徐州市']);
  expect(await call(['MbFormLookup_theGoods', 'onChangeText', { Fgoods: '茶', FgoodsId: '1' }], 'Fgoods', 'FgoodsId')).toEqual(['茶', '1']);

  await call(['MbTagView_feelings', 'updateData', [{ text: '回甘' }]]);
  await page.getByRole('checkbox', { name: '回甘' }).click();
  // The caller brings the rows, and returnFields says that Ftitle is filled from name.
  const own = { returnFields: { Ftitle: 'name' }, rows: [{ name: '春茶' }], popType: 'dropDown' };
  await call(['MbFormField_headline', 'lookup', own]);
  await page.getByText('春茶').click();
  await expect(page.getByLabel('标题')).toHaveValue('春茶');
  for (const [id, method] of [['MbFormTime_firstDay', 'showDatePicker'], ['MbFormCascade_province', 'showCascadeModal']]) {
    // The former dialog must be gone first, or the press below could hit its 取消 instead of the new
    // one.
    await expect(button(page, '取消')).toHaveCount(0);
    await call([id, method]);
    await press(page, '取消');
  }
});

test('pictures are cut, sent, tried again, looked at and removed', async ({ page }) => {
  await page.getByRole('button', { name: '封面' }).click();
  await choosePictures(page, page.getByText('打开拍照').click(), 'SP1101-1');
  await page.getByRole('dialog', { name: '裁剪图片' }).getByText('确定').click();
  const cover = page.getByRole('button', { name: '封面' }).locator('img');
  // Until the picture is loaded its size is 0 by 0 and the quotient NaN, so poll asks again. A
  // cover that was cut is twice as wide as it is high, within 0.05.
  await expect
    .poll(() => cover.evaluate(({ naturalWidth, naturalHeight }: HTMLImageElement) => naturalWidth / naturalHeight))
    .toBeCloseTo(2, 1);

  // Prepared after the cover was sent, so that the failure meets one of the three pictures below.
  await server(page, 'reply', { path: '/file/upload', status: 500 });
  await choosePictures(page, page.getByLabel('打开图库').first().click(), 'SP1101-1', 'SP1101-2', 'SP1202-1');
  await page.getByRole('alert').getByRole('button', { name: '关闭' }).click();
  // Pressing the mark of the failed picture sends it again, and the mark goes when that succeeds.
  await page.getByText('失败').click();
  await expect(page.getByText('失败')).toBeHidden();

  const pictures = page.getByRole('button', { name: /webp$/ });
  await pictures.last().click();
  await page.getByRole('button', { name: '关闭', exact: true }).click();
  // The first button is pressed each time because the rest move up, and the count is awaited
  // before the next round.
  for (const left of [2, 1, 0]) {
    await page.getByRole('button', { name: '删除' }).first().click();
    await confirm(page);
    await expect(pictures).toHaveCount(left);
  }
});
