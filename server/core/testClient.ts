/*
 * Gives tests a short way to talk to a running server, from plain requests up to signing in and
 * reading or saving rows. Everything passes through `fetch`, which adds the token. A client never
 * changes: signing in or registering answers a new one, so a guest's client can bring forth many
 * members.
 */
import { createHash } from 'node:crypto';
import type { Entity } from '#/framework/data/entity';

export const md5 = (text: string) => createHash('md5').update(text).digest('hex');

type Condition = [name: string, sign: string, value?: any];

/** Speaks HTTP to a server as one member, or as a guest. */
export class TestClient {
  constructor(
    readonly address: string,
    readonly token = '',
  ) {}

  /**
   * The caller's headers are copied first, so the client's own token wins over one given there.
   */
  fetch(path: string, options: RequestInit = {}) {
    const headers = new Headers(options.headers);
    if (this.token) headers.set('token', this.token);
    return fetch(this.address + path, { ...options, headers });
  }

  /**
   * Parses the body whatever the HTTP status, so a refusal comes back as a value and does not
   * throw.
   */
  async post(path: string, body: object = {}): Promise<any> {
    const reply = await this.fetch(path, {
      method: 'POST', headers: { 'content-type': 'application/json' }, body: JSON.stringify(body),
    });
    return reply.json();
  }

  /** Writes a row as it is, past all rules. */
  put = (table: string, key: any, values: object) => this.post('/test/row', { table, key, values });

  /**
   * If the reply brings no token, the result is a guest's client and no error, so a failed sign-in
   * shows only at a later request.
   */
  async signIn(phone: string, password = 'abc123') {
    const { token } = await this.post('/login/sso-login', { username: phone, password: md5(password) });
    return new TestClient(this.address, token);
  }

  /** A new member with nothing at all. */
  async register(phone: string) {
    // The order matters: the first call has the code sent, the second reads it through a switch
    // that exists in test mode alone, and the third uses it. The password is the default one of
    // `signIn`.
    await this.post('/sms/captcha', { phone });
    const { code } = await this.post('/test/sms', { phone });
    await this.post('/login/sso-reg', { type: 'phone', phone, captcha: code, password: md5('abc123') });
    return this.signIn(phone);
  }

  /** The reply of `/data/query`; conditions as ['Fname', 'like', '茶']. */
  query({ modelFile }: Pick<Entity, 'modelFile'>, conditions: Condition[] = [], more: object = {}) {
    const items = conditions.map(([name, sign, value]) => ({ sign, name, dataType: 'dbString', value, enabled: true }));
    // Without conditions the record stays empty, with no empty list in it. It travels as JSON text
    // inside the JSON body.
    const body = items.length ? { queryCdions: { join: 'and', items } } : {};
    return this.post('/data/query', { __body: JSON.stringify(body), modelFilePath: modelFile, ...more });
  }

  async rows(entity: Pick<Entity, 'modelFile'>, conditions: Condition[] = [], more: object = {}): Promise<any[]> {
    return (await this.query(entity, conditions, more)).dataPack.rows;
  }

  /** The reply of `/data/save` to one packet. */
  save({ modelFile }: Entity, ...data: object[]) {
    return this.post('/data/save', { __body: JSON.stringify([{ data, modelFilePath: modelFile }]) });
  }
}
