const secret = /password|pwd|token|captcha|authorization|^code$/i;

/** A copy without passwords, tokens and codes, also inside JSON texts. */
function withoutSecrets(value: any, name = ''): any {
  if (secret.test(name) && value) return '***';
  if (Array.isArray(value)) return value.map((item) => withoutSecrets(item));
  if (value && typeof value === 'object') {
    return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, withoutSecrets(item, key)]));
  }
  if (typeof value === 'string' && /^\s*[[{]/.test(value)) {
    try {
      return JSON.stringify(withoutSecrets(JSON.parse(value)));
    } catch {
      return value;
    }
  }
  return value;
}

export interface LoggedRequest {
  time: string;
  method: string;
  path: string;
  query: Record<string, any>;
  body: any;
}

/** The latest requests, for tests to look at. */
export class RequestLog {
  private entries: LoggedRequest[] = [];

  add(entry: LoggedRequest) {
    this.entries.push(withoutSecrets(entry));
    if (this.entries.length > 2000) this.entries.splice(0, 1000);
  }

  list = () => this.entries;

  clear() {
    this.entries = [];
  }
}
