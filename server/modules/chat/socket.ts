/*
 * Carries the chat over a WebSocket: a login packet ties a line to a sign-in, and later packets go
 * through `commands` to a handler whose answers return on the same line. The token kept on the
 * line decides what is allowed. Without one only a login is accepted, and it is looked up again
 * for each later packet, so a sign-in that has ended also ends the line.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { Command, type JIMPacket } from '#/framework/jim/packets';
import type { Call } from '#/server/core/call';
import { badInput, json } from '#/server/core/input';
import { listen } from '#/server/core/listen';
import { isPassword } from '#/server/core/passwords';
import { Refusal, refuse } from '#/server/core/refusal';
import { memberOf, openSession } from '#/server/core/sessions';
import { closeLine, endLines, Line, openLine } from '#/server/modules/chat/lines';
import { offlineIndex, offlinePage, receipt } from '#/server/modules/chat/mailbox';
import { write } from '#/server/modules/chat/writing';

/** The code that a phone gets for a packet or a sign-in that the server refuses. */
const refused = 10001;

const commands: Record<number, (call: Call, packet: any, line: Line) => JIMPacket[] | void> = {
  [Command.message]: write,
  [Command.heartbeat]: () => [{ command: Command.heartbeat }],
  [Command.offlinePage]: offlinePage,
  [Command.receipt]: receipt,
};

/** Answers the token of a sign-in: the app's own, or a new one for whoever gives account and password. */
function signIn(call: Call, { token, user, password }: any) {
  // Taken as it stands: `enter` finds out afterwards whether a sign-in belongs to it.
  if (token) return String(token);
  const member = call.row('select id, phone, password from member where id = :user or phone = :user', { user: String(user) });
  // An unknown account goes through the same check without a stored password, and gets the same
  // words as a wrong one.
  if (!isPassword(call, '登录密码', member?.phone ?? user, password, member?.password)) return refuse('请检查用户名或者密码');
  return openSession(call, member.id);
}

async function enter(call: Call, packet: any, line: Line) {
  // A refusal becomes a value, so that the phone can be told the reason before its line ends.
  // Other errors go on.
  const token = await call.patiently(() => signIn(call, packet)).catch((error) => {
    if (error instanceof Refusal) return error;
    throw error;
  });
  if (token instanceof Refusal) return line.dismiss(refused, token.message);
  const user = call.row('select id userId, rowid userIdNum, name nick from member where id = :id', { id: memberOf(call, token) });
  if (!user) return line.endSignIn();
  if (!line.isOpen) return; // The phone has gone while its password was checked.
  openLine(call, line, token, user.userId);
  line.send({ command: Command.login, data: { message: JSON.stringify({ token, user, time: call.moment }) } });
  line.send(offlineIndex(call.inNameOf(user.userId)));
}

/** The chat's socket. Each frame holds one packet, and the first packet signs in. */
export function routes(server: FastifyInstance, callOf: (request?: FastifyRequest) => Call) {
  server.get('/im/socket', { websocket: true }, (socket, request) => {
    const line = new Line(socket);
    const opening = callOf(request);
    socket.on('close', () => closeLine(opening, line));

    listen(socket, request, async (packet) => {
      const call = callOf(request);
      if (packet.cmd === Command.login) return enter(call, packet, line);
      if (!line.token) throw badInput();
      if (!memberOf(call, line.token)) return line.endSignIn();
      const own = call.inNameOf(line.member);
      try {
        // `Number` turns a name such as `constructor` into NaN, which finds no handler; the bare
        // name would find the function that `commands` inherits.
        const answers = await own.patiently(() => commands[Number(packet.cmd)]?.(own, packet, line));
        answers?.forEach((answer) => line.send(answer));
      } catch (error) {
        // Only a refused message is answered, with its `msgId`, so the phone knows which one
        // failed. Its line stays open.
        if (packet.cmd !== Command.message || !(error instanceof Refusal)) throw error;
        line.send({ command: Command.result, msgId: packet.msgId, code: refused, data: { message: error.message } });
      }
    }, { content: json, extras: json });
  });

  // Any HTTP request may have ended a sign-in, as a logout does, so its lines are ended once the
  // response is out.
  server.addHook('onResponse', async () => endLines(callOf()));
}
