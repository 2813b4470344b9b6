/*
 * Checks the workflow's rules without a page or a server: the body sent for each action, the
 * reasons that hold a decision back, the items of the bar and the wording of durations. The
 * expected texts are Chinese and are compared with what `t` returns, so they hold for that
 * language only.
 */
import { expect, it } from 'vitest';
import { UsUtils } from '#/framework/core/session';
import { firstDecision, hindrance, infoIn, processBody, type ApprovalAction } from '#/framework/flow/approval';
import { itemsFor } from '#/framework/flow/barItems';
import type { FlowTask } from '#/framework/runtime/navigation/flows';
import { durationText } from '#/framework/flow/duration';

/**
 * Has just the four fields that `processBody` copies for a person, so the same object can stand in
 * the answer and in the expected body.
 */
const chen = { fbzid: null, fuserid: 'u5', fusername: '陈静', fuserorgname: '总店' };
/**
 * The four fields that go back to the server with 'flowBack'. The rows add `assignee` to the
 * answer, and it must be gone from the body.
 */
const step = { ftaskname: 'confirm', fdisplayname: '门店确认', singleflag: 1, singleforeachguid: 'g' };

it.each<[ApprovalAction, object, object]>([
  ['flowOut', { lstactor: [{ ...step, assignee: [chen] }] }, { fdescription: '同意', method: 'flowOut', lstactor: { confirm: [chen] } }],
  ['flowOut', { lstactor: null }, { fdescription: '同意', method: 'flowOut' }],
  ['turnOut', { assignee: [chen] }, { fdescription: '同意', method: 'turnOut', lstactor: [chen] }],
  ['signOut', { assignee: [chen], tsAfterSign: true }, {
    fdescription: '同意', method: 'signOut', lstactor: [chen], performType: 'ANY', signtype: 'tsAfterSign',
  }],
  ['signAction', {}, { fdescription: '同意', method: 'signOut', fbzid: 'b1' }],
  ['flowBack', { lstactor: [{ ...step, assignee: [chen] }] }, {
    fdescription: '不同意', method: 'flowBack', circulationway: 'default', lstactor: [step],
  }],
])('%s tells the server what the member has confirmed', (action, answer, body) => {
  // Drops the null `lstactor` of the second row, so that the default `[]` applies; a default does
  // not replace null.
  const info = infoIn(answer);
  UsUtils.userInfo = { fbzid: 'b1' };
  expect(processBody(action, info, firstDecision(action, info))).toEqual(body);
});

it.each<[ApprovalAction, string | undefined]>([
  ['turnOut', '转办人不能为空！'], ['signOut', '加签人不能为空！'], ['flowOut', undefined], ['flowBack', undefined],
])('%s needs words, and people where it is about them', (action, reason) => {
  // An empty answer proposes nobody, so `people` is empty in each row and only the actions that
  // need people give a reason.
  const decision = firstDecision(action, {});
  expect(hindrance(action, decision)).toBe(reason);
  // The blank comment is checked before the people, so 'turnOut' gives this reason too.
  expect(hindrance(action, { ...decision, comment: ' ' })).toBe('审批意见不能为空！');
});

/**
 * With all three rights granted, an item missing from a row is due to `isSigntask` or `flowstate`.
 */
const all = { hasTurn: true, hasSign: true, hasBack: true };

it.each<[string, FlowTask | undefined, string[]]>([
  ['no workflow', undefined, ['save']],
  ['a new order', { first: true }, ['save', 'flowOut']],
  ['a step on the way', { flowstate: 'tsProcessing', ...all }, ['save', 'flowOut', 'turnOut', 'signOut', 'flowBack']],
  ['a signature', { flowstate: 'tsProcessing', isSigntask: true, ...all }, ['save', 'turnOut', 'signAction']],
  ['a task that is done', { flowstate: 'tsFinished', ...all }, []],
])('%s has its steps', (_, task, items) => {
  expect(itemsFor(task)).toEqual(items);
});

// 3600 shows that empty units are left out while the seconds stay, even as 0.
it.each([[90_061, '1天1小时1分1秒'], [3600, '1小时0秒'], [59, '59秒'], [-5, '-5秒']])('%i seconds read %s', (seconds, words) => {
  const start = new Date('2026-03-01 08:00:00');
  expect(durationText(start, new Date(Number(start) + 1000 * seconds))).toBe(words);
});
