import { read, type Takes } from './input';
import { parseJson, Refusal } from './refusal';

interface Socket {
  on(event: 'message', listener: (data: unknown) => void): unknown;
  close(code: number, reason: string): void;
}

/**
 * What comes over a socket is a record in JSON, of plain values and of what it `takes` besides. Whoever sends anything
 * else is cut off, and nobody else notices.
 */
export function listen(socket: Socket, hear: (message: any) => unknown, takes?: Takes) {
  socket.on('message', async (data) => {
    try {
      await hear(read(parseJson(String(data)), takes));
    } catch (error) {
      if (!(error instanceof Refusal)) console.error(error);
      socket.close(1008, error instanceof Refusal ? error.message : '服务器出错了');
    }
  });
}
