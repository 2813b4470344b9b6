/** The mall's time is China's, wherever the server stands: texts of times name no zone. */
process.env.TZ = 'Asia/Shanghai';

/** The server's one clock. Tests move it, so nothing else may ask the machine for the time. */
export class Clock {
  private ahead = 0;

  get now() {
    return new Date(Date.now() + this.ahead);
  }

  move(seconds: number) {
    this.ahead += seconds * 1000;
  }

  set(time: Date) {
    this.ahead = time.getTime() - Date.now();
  }
}

/** "yyyy-MM-dd hh:mm:ss" in 24 hours: how tables and replies write a time. */
export const timeText = (time: Date) =>
  new Date(time.getTime() - time.getTimezoneOffset() * 60000).toISOString().slice(0, 19).replace('T', ' ');

/** The time some seconds after another. */
export const later = (time: string, seconds: number) => timeText(new Date(new Date(time).getTime() + seconds * 1000));
