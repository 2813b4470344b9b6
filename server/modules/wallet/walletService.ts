/*
 * Serves a small wallet page and the endpoint that feeds it. The page takes its first ticket from
 * the hash of its address, posts it to the endpoint and draws the accounts that come back. The
 * endpoint turns the ticket into a session and works in the name of that session's owner.
 */
import type { FastifyInstance } from 'fastify';
import type { Call } from '#/server/core/call';
import { guest } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { grown, mainGround, webPage } from '#/server/core/webPage';
import { letIn, sessionBy } from '#/server/modules/member/singleSignOn';

/**
 * Accounts are matched by phone and not by owner, so those not bound to a member yet are found
 * too. The queries need :member to be set.
 */
const ofPhone = 'where phone = (select phone from member where id = :member)';

/**
 * Returns early if the phone already has a personal account, so asking again later opens no second
 * one. The id is built from the relation_key: 12 would give ZH12. The owner is left null, because
 * binding is a separate step in walletAccounts.ts.
 */
function openAccount(call: Call) {
  if (call.row(`select 1 from wallet_account ${ofPhone} and kind = '1'`)) return;
  const { name, phone } = call.row('select name, phone from member where id = :member');
  const relation_key = call.number('wallet_account', 'relation_key');
  const account = { id: `ZH${relation_key}`, kind: '1', relation_key, name, phone, status: '3' };
  call.insert('wallet_account', { ...account, owner: null });
}

export const operations = {
  /** Each answer brings the ticket for the next question. */
  '/wallet/accounts': guest((call, { ticket, opens }) => {
    const session = sessionBy(call, ticket);
    if (!session) return refuse('登录凭证无效或已过期');
    const holder = call.inNameOf(session.owner);
    // Opening comes before the query, so a new account is already in this answer.
    if (opens) openAccount(holder);
    const accounts = holder.rows(`select name, relation_key number, kind from wallet_account ${ofPhone} order by kind, id`);
    return { accounts, ticket: letIn(call, session.guid, 10 * 60) };
  }),
};

const look = `
  body { padding: 12px; background: #f5f5f7; color: #222; }
  p { margin: 0 0 12px; padding: 16px; border-radius: 12px; background: white; }
  small { display: block; color: #666; }
  button { width: 100%; height: 48px; border: 0; border-radius: 24px; color: white; background: ${mainGround};
    font: inherit; font-size: ${grown(16)}; font-weight: 600; }`;

/**
 * A plus sign in the packed text is escaped first, since URLSearchParams would read it as a space
 * and spoil the base64. Texts are set through textContent, so a name is never parsed as markup. An
 * answer without a ticket leaves ticket undefined, which hides the button.
 */
const script = `
  const packed = new URLSearchParams(location.hash.split('?')[1].replaceAll('+', '%2B')).get('params');
  let ticket = new URLSearchParams(atob(packed)).get('ticket');
  const add = (name, text, place) => {
    const element = document.createElement(name);
    element.textContent = text;
    return place.appendChild(element);
  };
  async function show(opens) {
    const body = JSON.stringify({ ticket, opens });
    const response = await fetch('/wallet/accounts', { method: 'POST', headers: { 'content-type': 'application/json' }, body });
    const { accounts = [], msg, ...answer } = await response.json();
    ticket = answer.ticket;
    const list = document.querySelector('main');
    list.replaceChildren();
    for (const { name, number, kind } of accounts) {
      add('small', (kind === '1' ? '个人账户 ' : '企业账户 ') + number, add('p', name, list));
    }
    if (!accounts.length) add('p', msg || '该手机号还没有开通钱包账户', list);
    document.querySelector('button').hidden = !ticket || accounts.some(({ kind }) => kind === '1');
  }
  show(false);`;

/** Stands in for the bank wallet's own site. The app signs the member in by what stands in the address. */
export function routes(server: FastifyInstance) {
  // The script stands inline, so its text must not contain a closing script tag.
  const body = `<main></main><button hidden onclick="show(true)">开通个人账户</button><script>${script}</script>`;
  server.get('/wallet/', (_request, reply) =>
    reply.type('text/html; charset=utf-8').send(webPage({ title: 'Pravik银行钱包', look, body })));
}
