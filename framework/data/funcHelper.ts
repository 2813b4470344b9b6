import type { Row } from './entity';
import type { Request } from './request';

/** Asks which page a func unit opens. */
export const funcHelper = {
  getFuncInfo: ({ request, url, data }: { request: Request; url: string; data?: Row }) =>
    request({ url, method: 'post', data }),
};
