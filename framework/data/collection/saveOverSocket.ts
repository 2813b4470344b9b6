/*
 * Sends a packet over a socket and turns the messages that come back into one of two outcomes,
 * `finish` or a saveerror event. The socket is returned as soon as it is opened, so the caller's
 * promise does not carry the answer.
 */
import type { Collection } from '../Collection';
import { isSaved, type SavePackHelper } from '../SavePackHelper';
import type { SaveOptions } from './Saving';

/** A long save: progress and, in chunks, the reply come over a socket. */
export function saveOverSocket(
  dataSet: Collection,
  pack: SavePackHelper,
  options: SaveOptions,
  finish: (reply: any) => void,
) {
  const fail = (error: unknown) => {
    dataSet.saving = false;
    dataSet.emit('saveerror', error, dataSet, options);
  };
  let socket: WebSocket;
  try {
    socket = pack.wsSave(options.requestParam, dataSet.beforeSubmitCallBack, dataSet);
  } catch (error) {
    const failure = { msg: (error as Error).message };
    fail(failure);
    throw failure;
  }

  let text = '';
  let isCollecting = false;
  let isSettled = false;
  socket.addEventListener('message', ({ data }) => {
    const message = JSON.parse(data);
    if (message.dataType === 'pointStart') isCollecting = true;
    // The pointStart and pointEnd messages may carry text themselves, so collecting starts before
    // this line and ends after it.
    if (isCollecting) text += message.dataPack ?? '';
    if (message.dataType === 'pointEnd') isCollecting = false;
    dataSet.emit('saveprogress', dataSet, options, message);
    if (message.progress !== 1) return;
    // Set before the socket is closed, so that the close event does not report an answered save as
    // failed.
    isSettled = true;
    const reply = text ? JSON.parse(text) : message;
    if (isSaved(reply)) finish(reply);
    else fail(reply);
    socket.close();
  });
  socket.addEventListener('error', (event) => {
    if (isSettled) return;
    isSettled = true;
    console.warn('保存失败:', event);
    fail(event);
    socket.close();
  });
  socket.addEventListener('close', (event) => {
    // When the socket closes without an answer, nobody knows whether the rows are saved.
    if (!isSettled) fail(event);
    isSettled = true;
  });
  return socket;
}
