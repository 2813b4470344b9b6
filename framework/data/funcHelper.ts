import type { Row } from './entity';
import { errorOption, type Request } from './request';

/** Asks which page a func unit opens. */
export const funcHelper = {
  getFuncInfo: ({ request, url, data, showError }: { request: Request; url: string; data?: Row; showError?: boolean }) =>
    request({ url, method: 'post', data, ...errorOption(showError) }),
};
