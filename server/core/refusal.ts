/** What the server will not do, said to the member. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly more: Record<string, any> = {},
  ) {
    super(message);
  }
}

/**
 * `throw refuse('…')` undoes everything that the request has written; `return refuse('…')` keeps it, as a wrong
 * password must be counted. More fields for the page may follow: `refuse('密码错误', { showPwd: true })`.
 */
export const refuse = (message: string, more?: Record<string, any>) => new Refusal(message, more);

export const gone = () => refuse('内容不存在或已被删除');

/** The app opens the login page when it reads 401, its scanner when it reads 1401. */
export const signInFirst = (status = 401) => refuse('请先登录', { success: false, status });

/** A JSON text from outside. */
export function parseJson(text: string) {
  try {
    return JSON.parse(text);
  } catch {
    throw refuse('请求格式有误');
  }
}
