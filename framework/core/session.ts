import { deviceEvents } from '#/framework/core/emitter';
import { globals } from '#/framework/core/globals';
import { hooks } from '#/framework/core/hooks';
import { recordIn } from '#/framework/core/values/record';
import { clearCookies } from '#/platform/cookies';
import { credentials } from '#/platform/credentials';
import { inOrder } from '#/platform/inOrder';
import { storage } from '#/platform/storage';

/** The member's record as the server sends it. Pages may read any of its fields. */
export type UserRecord = Record<string, any>;

/** The event for the end of a sign-in: whatever runs in the member's name ends with it. */
export const signOutEvent = 'signOut';

declare module '#/framework/core/emitter' {
  interface Events {
    [signOutEvent]: [];
  }
}

/** Who is signed in, and a few named values that belong to that sign-in. */
class SignInState {
  readonly KEYS = { RESOURCE_VERSION: 'RESOURCE_VERSION' };
  lgToken?: string;
  userInfo?: UserRecord;
  /** The phone number of the last member, which the sign-in form suggests. */
  lastPhone = '';
  /** The member who was signed in before: open pages may still show his things, until a logout closes them all. */
  former?: string;
  /** The names that `setValue` has put on this object. */
  readonly keyObj = new Set<string>();

  sharedInstance() {
    return this;
  }

  setValue(name: string, value: any) {
    Object.assign(this, { [name]: value });
    this.keyObj.add(name);
  }

  /** Values set by name hide the record's field of the same name, even when they are empty. */
  getValue(name: string): any {
    return Object.hasOwn(this, name) ? this[name as keyof this] : this.userInfo?.[name];
  }

  /** Ends the sign-in: from here on the app knows nobody. */
  signOut() {
    if (this.userInfo) {
      this.lastPhone = this.userInfo.fmbphone ?? '';
      this.former = this.userInfo.fuserid;
    }
    const wasSignedIn = !!this.lgToken;
    this.userInfo = undefined;
    this.lgToken = undefined;
    if (wasSignedIn) deviceEvents.emit(signOutEvent);
  }

  clean() {
    for (const name of this.keyObj) delete this[name as keyof this];
    this.keyObj.clear();
    this.signOut();
    this.former = undefined;
    clearCookies();
  }

  dismissLoginModal() {
    hooks.dismissLoginModal();
  }
}

export const UsUtils = new SignInState();

const field = (name: string) => () => UsUtils.getValue(name);
const either = (name: string, other: string) => () => UsUtils.getValue(name) || UsUtils.getValue(other);

/** What records, push expressions and pages ask about the signed-in member and their place in the organisation. */
export const OrgFunc = {
  userId: field('fuserid'),
  userName: field('fusername'),
  deptId: either('fdeptid', 'forgid'),
  deptName: either('fdeptname', 'forgname'),
  roleId: field('froleid'),
  roleName: field('frolename'),
  orgId: either('forgid', 'fuserorgid'),
  bzId: field('fbzid'),
  bzName: field('fbzname'),
  orgName: either('forgname', 'fuserorgname'),
  superiorId: field('fsuperuserid'),
  agentUsers: () => '',
  orgPath: field('fuserorgpath'),
  proxyId: field('fuserid'),
  proxyName: field('fusername'),
  bzDeptId: either('fdeptid', 'forgid'),
  bzOrgId: field('forgid'),
  bzOrgName: field('forgname'),
  bzDeptName: field('fdeptname'),
  bzRoleId: field('froleid'),
  bzRoleName: field('frolename'),
  bzProxyId: field('fbzid'),
  bzProxyName: field('fbzname'),
  superId: field('fuserid'),
  superName: either('fsuperusername', 'fusername'),
  bzSuperId: either('fsuperbzid', 'fbzid'),
  bzSuperName: either('fsuperbzname', 'fbzname'),
  getBzByRole: (_role?: string): any[] => [],
  getBzByDept: () => '',
  fmbphone: field('fmbphone'),
  hasLogin: () => UsUtils.lgToken,
};

/** What the login screens fill in for the member. */
interface LoginInfo {
  user: string;
  password: string;
  autoLogin: boolean;
}

const oneByOne = inOrder();

/** Nobody waits for the stores, and a failure does no harm: the running app has it all in memory. */
const write = (step: () => Promise<unknown>) => oneByOne(step).catch(() => {});

const keep = (user: string, token: string) =>
  Promise.allSettled([storage.set('user_info', user), credentials.set('login_token', token)]);

/** Whether the next start signs a member in … */
const isAuto = async () => (await storage.get('auto_login')) === 'true';
/** … and the id of the one whom it knows. Another tab of the browser may have kept him. */
const keptId = async () => recordIn<UserRecord>(await storage.get('user_info'))?.fuserid;

/** The keys of the sign-in in the app's common storage. Its token is not there, but among the phone's secrets. */
export const signInKeys = ['auto_login', 'user_info'];

/** What the phone keeps of the sign-in from one start to the next. */
export const keptSignIn = {
  /** Keeps the present sign-in for a member who wants to stay signed in. */
  store() {
    const { userInfo, lgToken = '' } = UsUtils;
    return write(async () => (await isAuto()) && keep(JSON.stringify(userInfo), lgToken));
  },

  /** Keeps what the app has learnt of the member since then, if it is him whom the next start is to know. */
  update() {
    const { userInfo } = UsUtils;
    const user = JSON.stringify(userInfo);
    return write(async () => userInfo && (await keptId()) === userInfo.fuserid && storage.set('user_info', user));
  },

  clear: () => write(() => keep('', '')),

  /**
   * Forgets the present sign-in, which ends. A newer one, which another tab of the browser has kept, stays, unless the member
   * himself wants to be signed out and that one is his, too.
   */
  forget({ isWanted = false } = {}) {
    const { lgToken, userInfo } = UsUtils;
    return write(async () => {
      const kept = await credentials.get('login_token').catch(() => '');
      // An older one is there only where the present member did not want to be kept.
      const isNewer = !!kept && kept !== lgToken && (await isAuto());
      const isMeant = !isNewer || (isWanted && (await keptId()) === userInfo?.fuserid);
      if (isMeant) await keep('', '');
    });
  },

  /** Says whether the next start signs the member in. Turned on, it keeps the one who is signed in now, not an earlier one. */
  setAuto(flag: boolean) {
    const done = write(() => storage.set('auto_login', String(flag)));
    return UsUtils.userInfo ? keptSignIn.store() : done;
  },

  /** Turns it off after a logout, unless the next start signs in whoever another tab has kept. */
  endAuto: () => write(async () => (await storage.get('user_info')) || storage.set('auto_login', 'false')),

  /** The text as stored: "true", "false" or nothing. */
  auto: () => oneByOne(() => storage.get('auto_login')),
};

export const loginInfo = {
  store: (info: LoginInfo) => write(() => credentials.set('login_info', JSON.stringify(info))),

  read: async () => recordIn<LoginInfo>(await oneByOne(() => credentials.get('login_info')).catch(() => '')),

  /** Forgets all but the phone number of the last member, which he need not type again. */
  reset() {
    const user = UsUtils.userInfo?.fmbphone ?? UsUtils.lastPhone;
    return loginInfo.store({ user, password: '', autoLogin: false });
  },
};

/** Signs the member in again when the app starts, if he wanted that. Stored data that cannot be read counts as absent. */
export async function restoreSignIn() {
  const auto = await keptSignIn.auto().catch(() => '');
  if (auto === 'true') {
    UsUtils.lgToken = (await credentials.get('login_token').catch(() => '')) || undefined;
    // The two stores can fail or be restored apart from each other: a record without a token signs nobody in.
    UsUtils.userInfo = UsUtils.lgToken ? recordIn<UserRecord>(await storage.get('user_info').catch(() => '')) : undefined;
  } else {
    UsUtils.signOut();
    keptSignIn.clear();
  }
  globals.token = UsUtils.lgToken;
  globals.userInfo = UsUtils.userInfo;
}

/** Takes the token of a new sign-in. The former member is signed out, and the next start does not bring him back. */
export function acceptToken(token: string) {
  UsUtils.signOut();
  UsUtils.lgToken = token;
  return write(async () => (await isAuto()) && keep('', ''));
}

/** The phone's part of a logout. */
export function forgetSignIn() {
  keptSignIn.forget({ isWanted: true });
  UsUtils.clean();
  loginInfo.reset();
}
