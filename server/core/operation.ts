import type { Call } from './call';
import { later } from './clock';
import { badInput, read, type Takes } from './input';
import { limits } from './limits';
import { parseJson, Refusal, refuse, signInFirst } from './refusal';

/** Who shows a refusal: the app itself in its message `bar`, the `page`, or the scanner of a `code`. */
const refusals = {
  bar: (text: string) => ({ success: false, status: 500, msg: text }),
  page: (text: string) => ({ success: false, status: 200, msg: text, message: text }),
  code: (text: string) => ({ success: true, status: 500, msg: text }),
};

/** The request holds the fields of body and address. The result's fields stand in the reply beside `success` and `status`. */
type Work = (call: Call, request: any) => object | void;

export interface Operation {
  work: Work;
  refuses: keyof typeof refusals;
  /** Nobody has to be signed in. */
  guest?: boolean;
  /** The fields of the request that are no plain values. */
  takes?: Takes;
}

export const bar = (work: Work, takes?: Takes): Operation => ({ work, refuses: 'bar', takes });
export const page = (work: Work, takes?: Takes): Operation => ({ work, refuses: 'page', takes });

export const unknownCode = () => refuse('无法识别的二维码', { success: false, status: 1404 });

/** An operation for QR codes of one type, which a scanner has read. The work gets the code's content. */
export const code = (type: string, work: Work): Operation => ({
  refuses: 'code',
  work(call, { QRCodeText }) {
    const content = parseJson(QRCodeText);
    if (content?.type !== type) throw unknownCode();
    return work(call, read(content));
  },
});

export const guest = (operation: Operation | Work): Operation => ({
  ...(typeof operation === 'function' ? bar(operation) : operation),
  guest: true,
});

/** A member's request with a `mark` is done once, however often it comes. */
function once(call: Call, { mark }: any, work: () => object | void) {
  if (!mark) return work();
  if (String(mark).length > limits.mark) throw badInput();
  const done = call.row('select reply from answered where owner = :member and mark = :mark', { mark });
  if (done) return JSON.parse(done.reply);
  const result = work();
  if (result instanceof Refusal) return result;
  call.run('delete from answered where written < :yesterday', { yesterday: later(call.now, -24 * 60 * 60) });
  call.insert('answered', { mark, reply: JSON.stringify(result ?? {}) });
  const older = 'select rowid from answered where owner = :member order by rowid desc limit -1 offset :kept';
  call.run(`delete from answered where rowid in (${older})`, { kept: limits.answers });
  return result;
}

/** One operation, one transaction. */
export async function perform({ work, refuses, guest, takes }: Operation, call: Call, request: any): Promise<object> {
  const refused = ({ message, more }: Refusal) => ({ ...refusals[refuses](message), ...more });
  if (!guest && !call.member) return refused(signInFirst(refuses === 'code' ? 1401 : 401));
  try {
    const input = read(request, takes);
    const result = await call.patiently(() => (guest ? work(call, input) : once(call, input, () => work(call, input))));
    return result instanceof Refusal ? refused(result) : { success: true, status: 200, ...result };
  } catch (error) {
    if (error instanceof Refusal) return refused(error);
    // The tables themselves have refused: a second row of one key, or one that names what does not exist.
    if ((error as any).errstr !== 'constraint failed') throw error;
    console.warn(String(error));
    return refused(refuse('数据有误，未能保存'));
  }
}
