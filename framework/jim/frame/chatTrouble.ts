import { useEffect, useState } from 'react';
import { UsUtils } from '#/framework/core/session';
import { useEvents } from '#/framework/jim/frame/useEvents';
import { JIMService } from '#/framework/jim/JIMService';
import { JIMConnectStatus, JIMLoginStatus } from '#/framework/jim/packets';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

const { JIMLoginFailed, JIMLoginNone, JIMLogining } = JIMLoginStatus;
const { JIMConnectNone, JIMDisconnected, JIMConnectting } = JIMConnectStatus;

/** Takes a step that only members in the chat can take. Others are told to sign in first. */
export const whenInChat = <Result>(page: MbComponent<any, any>, step: () => Result) =>
  JIMService.isLogined() ? step() : void page.showHUD('请先登录', 'text', 1.5);

/** What keeps the member from the chat, and what he can do about it. Nothing while all is well. */
interface Trouble {
  title: string;
  remedy?: 'signIn' | 'connect';
}

function troubleOf(login: number, connection: number): Trouble | undefined {
  if (login === JIMLoginFailed) return { title: '未登录', remedy: 'signIn' };
  if (login === JIMLoginNone) return { title: '登录失败!', remedy: 'connect' };
  if (login === JIMLogining) return { title: '登录中...' };
  if (connection === JIMConnectNone) return { title: '未连接[0]', remedy: 'connect' };
  if (connection === JIMDisconnected) return { title: '未连接[1]', remedy: 'connect' };
  if (connection === JIMConnectting) return { title: '连接中...' };
}

/** The trouble at the moment. A guest always has to sign in, however the chat's session stands. */
export const chatTrouble = () =>
  troubleOf(UsUtils.lgToken ? JIMService.loginStatus : JIMLoginFailed, JIMService.connectStatus);

const events = ['JIMLoginStatusChanged', 'JIMConnectStatusChanged', signInEvent] as const;

/** The trouble as it changes: the member comes into the chat, leaves it or loses the line. */
export function useChatTrouble() {
  const [trouble, setTrouble] = useState(chatTrouble);
  const look = () => setTrouble((known) => (known?.title === chatTrouble()?.title ? known : chatTrouble()));
  useEffect(look, []);
  useEvents(events, look);
  return trouble;
}

/** Whether nobody is signed in. */
export const useIsGuest = () => useChatTrouble()?.remedy === 'signIn';
