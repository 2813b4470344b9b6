/*
 * Lets the phone answer a browser that waits to be signed in. Mounting opens a socket for the
 * scanned `uuid`, reports the code as scanned once the connection stands, and leaves `tell` on the
 * page for the two buttons. The server's replies arrive on the same socket, which is ended when
 * the page goes.
 */
import { StyleSheet, View } from 'react-native';
import { quietColor } from '#/app/colors';
import { MainButton } from '#/app/MainButton';
import { Icon5, MbButton, MbNavigationBar, Words } from '#/framework/components';
import { uriconfig } from '#/framework/core/config';
import { UsUtils } from '#/framework/core/session';
import { alert, tellFirst } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { tellDone } from '#/framework/runtime/page/tellDone';
import { endSocket } from '#/platform/endSocket';
import { openSocket } from '#/platform/sockets';

/** What has become of the code, in the server's numbers. */
const scanned = 0;
const refused = 1;
const confirmed = 2;

type ScanCodeLogin = PageWith<{
  socket?: WebSocket;
  /** Tells the waiting browser what has become of its code: `scanned`, `refused` or `confirmed`. */
  tell?: (type: number) => void;
}>;

/** Lets a browser sign in as the member, who has scanned the code that it shows. */
export default page<ScanCodeLogin>({
  look: { pageBackgroundColor: 'white' },
  handlers: handlers<ScanCodeLogin>({
    __didMount_ScanCodeLogin() {
      const { uuid } = this.getParams() ?? {};
      const { userInfo, lgToken } = UsUtils;
      // Without a signed-in member no socket is opened, and the page goes back after the message.
      // Without a `uuid` there is nothing to connect to, and `tell` stays unset, which the buttons
      // allow for.
      if (!userInfo?.fuserid) return tellFirst('请先登录', () => this.goBack());
      if (!uuid) return;

      // The scanned code may hold anything. Encoded, it cannot change the rest of the address.
      const address = `${uriconfig.url}/ws/qr/login/mb/${uriconfig.projectName}/${encodeURIComponent(uuid)}`;
      const headers = { Authorization: `Bearer ${lgToken}`, token: lgToken! };
      const socket: WebSocket = openSocket(address.replace(/^http/, 'ws'), { headers });
      this.socket = socket;
      const tell = (type: number) => {
        // `send` throws while a socket is still connecting, so a message outside the open state is
        // dropped. It is not sent later.
        if (socket.readyState === socket.OPEN) socket.send(JSON.stringify({ loginName: userInfo.fuserid, type }));
      };
      this.tell = tell;
      socket.onopen = () => tell(scanned);
      socket.onmessage = ({ data }) => {
        const { status, msg } = JSON.parse(data);
        if (status === 200) tellDone(this, '登录成功', { form: 'box' });
        else alert(msg);
      };
      socket.onerror = () => alert('发生错误');
      // A close with any other code passes without a message.
      socket.onclose = ({ code, reason }) => code === 1002 && tellFirst(reason ?? '', () => this.goBack(), '连接关闭');
    },

    __willUnmount_ScanCodeLogin() {
      // Mounting may have ended early, without a socket.
      if (this.socket) endSocket(this.socket);
    },

    onPress_login() {
      this.tell?.(confirmed);
    },

    onPress_cancel() {
      // The answer has to go out before the page is left, because leaving ends the socket.
      this.tell?.(refused);
      this.goBack();
    },
  }),

  render: () => (
    <>
      <MbNavigationBar title="扫码登录" />
      <View style={styles.half}>
        <Icon5 type="ii" name="desktop-outline" size={96} />
        <Words size="large" strong>
          网页端登录确认
        </Words>
      </View>
      <View style={styles.half}>
        <MainButton id="login" title="登录" style={styles.button} />
        <MbButton id="cancel" title="取消登录" type="custom" titleSize="medium" titleStyle={styles.cancel} style={styles.button} />
      </View>
    </>
  ),
});

const styles = StyleSheet.create({
  half: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20 },
  button: { width: '50%', minHeight: 48 },
  cancel: { color: quietColor },
});
