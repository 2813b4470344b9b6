import { uriconfig } from '#/framework/core/config';
import { http } from '#/framework/core/http';
import { UsUtils } from '#/framework/core/session';
import { recordIn } from '#/framework/core/values/record';

interface Callbacks {
  success?: () => void;
  fail?: () => void;
  complete?: () => void;
}

/** Asks the server whether the sign-in still holds. */
export async function checkSession({ success, fail, complete }: Callbacks = {}) {
  const { serverUrl, projectName } = uriconfig;
  const token = UsUtils.lgToken;
  const headers: Record<string, string> = token ? { Authorization: `Bearer ${token}`, token } : {};
  const url = `${serverUrl}/login/user/token?pn=${projectName}`;
  const holds = await http({ url, method: 'POST', headers, responseType: 'text' }).then(
    ({ data }) => !isRefusal(data),
    () => false,
  );
  if (holds) success?.();
  else fail?.();
  complete?.();
}

/** Whether the server refuses the sign-in. In a record only the status counts: "401" can be part of a phone number, too. */
function isRefusal(text: string) {
  const reply = recordIn(text);
  return reply ? Number(reply.status) === 401 : text.includes('401');
}
