import { AppConfig } from '#/framework/core/config';
import { UsUtils } from '#/framework/core/session';
import { md5 } from '#/framework/core/values/md5';

/**
 * The deployment: which server, which screens. In a browser the server is the one that the app came from;
 * the emulator reaches the developer's machine under an address of its own.
 */
const server =
  process.env.EXPO_PUBLIC_SERVER_URL ??
  (typeof location === 'object' && location.origin?.startsWith('http') ? location.origin : 'http://10.0.2.2:8080');

const [, host, port = host.startsWith('https') ? '443' : '80'] = /^(\w+:\/\/[^:/]+):?(\d+)?/.exec(server)!;

const screen = (viewPath: string, path: string, __viewItemId: string) => ({
  routeName: `${viewPath.split('/').pop()}_${md5(viewPath)}`,
  params: { func: { path, __viewItemId } },
});

Object.assign(AppConfig, {
  projectName: 'pelv/1000001',
  serverUrl: server,
  url: server,

  queryUrl: `${server}/data/query`,
  saveUrl: `${server}/data/save`,
  policyUrl: `${server}/data/policy`,
  upload: `${server}/file/upload`,
  download: `${server}/file/download`,
  review: `${server}/file/static/preview`,
  updateUrl: '',

  loginUrl: `${server}/login/sso-login`,
  login2Url: `${server}/login/sso-login`,
  register: `${server}/login/sso-reg`,
  logout: `${server}/login/sso-logout`,
  sslAuthorize: `${server}/login/sso-authorize`,
  sslUnauthorize: `${server}/login/sso-unauthorize`,
  getVerificationCode: `${server}/sms/captcha`,
  forgotPwd: `${server}/sys/user/forgot-pwd`,
  updatePwd: `${server}/sys/user/update-pwd`,
  userDetail: `${server}/sys/user/detail`,
  userMenu: `${server}/login/user/menu?skip=false&clientType=mb`,

  getFlowInfo: `${server}/flow/open`,
  startFlow: `${server}/flow/startFlow`,
  getApprovalInfo: `${server}/flow/getApprovalInfo`,
  processFlow: `${server}/flow/processFlow`,
  queryTask: `${server}/flow/queryTask`,
  withdrawtask: `${server}/flow/withdrawtask`,
  taskDiagram: `${server}/flow/taskDiagram`,
  openOrdernumber: `${server}/flow/openOrdernumber`,
  getOrderTraceInfo: `${server}/flow/getOrderTraceInfo`,

  jim: {
    server: `${server}/im/socket`,
    mainUrl: server,
    fileMainUrl: server,
    upload: '/im/file/upload',
    download: '/im/file/download',
    loadUser: '/im/user/loadUser',
    jimSerKey: process.env.EXPO_PUBLIC_CHAT_KEY ?? 'velmostra123',
    complainPage: screen(
      'pelv/APP/GeRenZhongXin/LiaoTianTouSu/view/LiaoTianTouSu',
      '/pelv/APP/GeRenZhongXin/LiaoTianTouSu/func/LiaoTianTouSu.func',
      'FuncUnit_WLC85ut3',
    ),
  },

  /** The broker that tells members of their tasks. Each signs in as himself: read name and password for each connection. */
  mqtt: {
    host,
    port,
    get username() {
      return UsUtils.getValue('fuserid');
    },
    get password() {
      return UsUtils.lgToken;
    },
  },

  initialScreen: screen('pelv/APP/ShouYe/view/ShouYe', '/pelv/APP/ShouYe/func/index.func', ''),
  loginScreen: screen('pelv/APP/DengLu/view/DengLu', '/pelv/APP/DengLu/func/DengLu.func', 'FuncUnit_b8jDJjc0'),

  // Keys of a map service. The app's own map needs none.
  androidMapAK: process.env.EXPO_PUBLIC_MAP_KEY ?? 'sample',
  iOSMapAK: process.env.EXPO_PUBLIC_MAP_KEY ?? 'sample',
  singleSignUrl: server,
  singleSignClientId: process.env.EXPO_PUBLIC_SSO_CLIENT ?? '',
  nvxH5: `${server}/wallet`,
  nvxLogin: `${server}/api`,
  serverHost_3d: `${server}/3d`,
  /** The site of the customer service, and the shop's account there. */
  serviceUrl: process.env.EXPO_PUBLIC_SERVICE_URL ?? `${server}/customer-service`,
  serviceOperator: process.env.EXPO_PUBLIC_SERVICE_OPERATOR ?? 'velmostra',

  /** Opens the app from a browser on the same phone. */
  appLink: 'pelv://app',

  /** What the law wants to be shown. */
  qualifications: [
    { name: 'ICP备案号', value: process.env.EXPO_PUBLIC_ICP_NUMBER ?? '沪ICP备00000001号-1' },
    { name: '工信部网站', value: 'beian.miit.gov.cn' },
    { name: '经营许可证（EDI/ICP）编号', value: process.env.EXPO_PUBLIC_LICENCE_NUMBER ?? '沪B2-00000001' },
  ],

  shopcarHomeTabIndex: 3,
  __usePrivacyCheck__: true,
  androidPrivacy: {
    title: '温馨提示',
    buttonAccept: '同意',
    buttonRefuse: '拒绝',
    message:
      ' &nbsp;欢迎使用。为了保障您的权益，在使用本APP之前，请您认真阅读并充分理解' +
      '<a href="/UserPolicyContent">《用户协议》</a>与<a href="/PrivacyPolicyContent">《隐私条款》</a>' +
      '。如您同意我们的政策内容，请点击同意并继续使用本软件。',
  },
});
