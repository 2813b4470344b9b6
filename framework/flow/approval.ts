import { t } from '#/framework/core/i18n';
import { OrgFunc } from '#/framework/core/session';

/** Somebody who decides about an order. `fbzid` is his post: several people can share one, and most have none. */
export interface Actor {
  fuserid: string;
  fusername: string;
  fbzid?: string | null;
  fuserorgname?: string | null;
}

/** A step that an order can go to. */
interface Step {
  ftaskname: string;
  fdisplayname: string;
  assignee?: Actor[];
  /** The member may take out people whom the server proposes. */
  agDelete?: boolean;
  singleflag?: unknown;
  singleforeachguid?: unknown;
}

/** What the server says of a step before it is taken. */
export interface ApprovalInfo {
  previousName?: string;
  previousMsg?: { fusername: string; finishtime: string; fdescription: string }[];
  /** The step that follows or, on the way back, the steps to choose from. */
  lstactor?: Step[];
  assignee?: Actor[];
  sgDelete?: boolean;
  tsBeforSign?: boolean;
  tsAfterSign?: boolean;
  /** "default": what is sent back takes the whole way again. */
  circulationway?: string;
}

/** The server's answer without its empty fields: for them the defaults hold. */
export const infoIn = (answer?: object | null): ApprovalInfo =>
  Object.fromEntries(Object.entries(answer ?? {}).filter(([, value]) => value !== null));

export type ApprovalAction = 'flowOut' | 'turnOut' | 'signOut' | 'signAction' | 'flowBack';

export const signTypes = ['ANY', 'ALL', 'SEQUENCE'] as const;

/** What the member decides. */
export interface Decision {
  comment: string;
  people: Actor[];
  /** The place of the step to which the order goes back, and whether it then takes the whole way again. */
  backTo: number;
  isAnew: boolean;
  signType: (typeof signTypes)[number];
  signWhen: 'tsBeforSign' | 'tsAfterSign' | '';
}

/** Whom the server proposes, and whether the member may take them out. */
export function proposed(action: ApprovalAction, { lstactor = [], assignee = [], sgDelete }: ApprovalInfo) {
  if (action === 'flowOut') return { people: lstactor[0]?.assignee ?? [], isFree: !!lstactor[0]?.agDelete };
  if (action === 'turnOut' || action === 'signOut') return { people: assignee, isFree: action === 'signOut' && !!sgDelete };
  return { people: [], isFree: false };
}

export const firstDecision = (action: ApprovalAction, info: ApprovalInfo): Decision => ({
  comment: t(action === 'flowBack' ? 'Flow_disagree' : 'Flow_agree'),
  people: proposed(action, info).people,
  backTo: 0,
  isAnew: true,
  signType: 'ANY',
  signWhen: info.tsBeforSign ? 'tsBeforSign' : info.tsAfterSign ? 'tsAfterSign' : '',
});

/** Why the decision cannot be sent yet. */
export function hindrance(action: ApprovalAction, { comment, people }: Decision) {
  if (!comment.trim()) return t('Flow_hintApprovalCommentsEmpty');
  if (people.length) return undefined;
  if (action === 'turnOut') return t('Flow_hintTurnOutActorsEmpty');
  if (action === 'signOut') return t('Flow_hintSignOutActorsEmpty');
}

/** The server's name for a step: to sign is the same there as to ask somebody for a signature. */
export const methodOf = (action: ApprovalAction) => (action === 'signAction' ? 'signOut' : action);

/** The decision as the server reads it. */
export function processBody(action: ApprovalAction, { lstactor: steps = [] }: ApprovalInfo, decision: Decision) {
  const body = { fdescription: decision.comment, method: methodOf(action) };
  const people = decision.people.map(({ fbzid, fuserid, fusername, fuserorgname }) => ({ fbzid, fuserid, fusername, fuserorgname }));
  switch (action) {
    case 'flowOut':
      return steps.length ? { ...body, lstactor: { [steps[0].ftaskname]: people } } : body;
    case 'turnOut':
      return { ...body, lstactor: people };
    case 'signOut':
      return { ...body, lstactor: people, performType: decision.signType, signtype: decision.signWhen };
    case 'signAction':
      return { ...body, fbzid: OrgFunc.bzId() };
    case 'flowBack': {
      const circulationway = decision.isAnew ? 'default' : 'again';
      const step = steps[decision.backTo];
      if (!step) return { ...body, circulationway };
      const { fdisplayname, singleflag, singleforeachguid, ftaskname } = step;
      return { ...body, circulationway, lstactor: [{ fdisplayname, singleflag, singleforeachguid, ftaskname }] };
    }
  }
}

export type FlowProcessBody = ReturnType<typeof processBody>;
