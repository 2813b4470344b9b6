import { readdirSync, statSync } from 'node:fs';
import { extname, join, relative } from 'node:path';
import type { DatabaseSync } from 'node:sqlite';
import { Call, isNumbered } from '#/server/core/call';
import { timeText } from '#/server/core/clock';

const folder = join(import.meta.dirname, 'pictures');
const types: Record<string, string> = { '.webp': 'image/webp', '.mp4': 'video/mp4', '.mp3': 'audio/mpeg' };

/** Yuan as the tables count them. */
export const fen = (yuan: number) => Math.round(yuan * 100);

/** Writes down what members did, each thing at its time. */
export class Scribe {
  private rows = 0;
  private attachments = new Map<string, string>();

  constructor(readonly database: DatabaseSync, readonly now: Date) {}

  /** A time of the day some days ago, but never later than now. Days to come are negative. */
  at(days: number, time = '10:00') {
    const [hours, minutes] = time.split(':').map(Number);
    const { now } = this;
    const moment = new Date(now.getFullYear(), now.getMonth(), now.getDate() - days, hours, minutes);
    return timeText(days >= 0 && moment > now ? now : moment);
  }

  /** The time some minutes ago; minutes to come are negative. */
  ago(minutes: number) {
    return timeText(new Date(this.now.getTime() - minutes * 60000));
  }

  /** The tables as a member, or the platform, uses them at a time. */
  hand(owner: string | null, time = timeText(this.now)) {
    return new Call({ database: this.database, now: time, member: owner ?? undefined });
  }

  /** A row of a member or of the platform. Answers its number, where such rows have one. */
  write(table: string, owner: string | null, time: string, values: Record<string, any>): string {
    const call = this.hand(owner, time);
    const number = values.number ?? (isNumbered(table, 'number') ? call.number(table) : undefined);
    // Guids rise in the order of writing, so that equal times keep it.
    const guid = `00000000-0000-4000-8000-${(++this.rows).toString(16).padStart(12, '0')}`;
    call.insert(table, { guid, ...(number && { number }), ...values });
    return number;
  }

  /** Makes the files under pictures/ known to the server. */
  addFiles() {
    const time = this.at(400);
    for (const entry of readdirSync(folder, { recursive: true, withFileTypes: true })) {
      const type = types[extname(entry.name)];
      if (!entry.isFile() || !type) continue;
      const place = relative(folder, join(entry.parentPath, entry.name)).replaceAll('\\', '/');
      const file = { path: `sample/${place}`, name: entry.name, size: statSync(join(folder, place)).size, type };
      this.write('file', null, time, { ...file, is_public: true, stored: `sample/pictures/${place}` });
      this.attachments.set(place, [file.name, file.size, file.path, file.type].join(';'));
    }
  }

  /** The attachment text of files, named by place without extension: 'goods/SP1101-1 goods/SP1101-2'. */
  files(places: string): string | null {
    const found = places.split(' ').flatMap((place) => {
      const file = Object.keys(types).map((type) => this.attachments.get(place + type)).find(Boolean);
      return file ?? [];
    });
    return found.join('|') || null;
  }
}
