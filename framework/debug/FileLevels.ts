import { Store } from '#/framework/runtime/overlays/store';
import { files } from '#/platform/files';

export interface FileEntry {
  name: string;
  isDir: boolean;
  /** In bytes. Folders have none, nor has a file that cannot be asked. */
  size?: number;
  lastModified?: number;
  ext?: string;
}

interface Level {
  path: string;
  files: FileEntry[];
}

async function entryOf(folder: string, name: string): Promise<FileEntry> {
  const status = await files.stat(`${folder}/${name}`).catch(() => undefined);
  if (status?.type !== 'file') return { name, isDir: !!status };
  const { size, lastModified } = status;
  const ext = size > 0 && name.lastIndexOf('.') > 0 ? name.split('.').pop() : undefined;
  return { name, isDir: false, size, lastModified, ext };
}

const getFilesOfPath = async (path: string) =>
  Promise.all((await files.list(path)).map((name) => entryOf(path, name)));

/** The way from a folder down to the one that is shown. Each level keeps its own path, however quickly somebody taps. */
export class FileLevels {
  readonly levels = new Store<readonly Level[]>([]);

  get shown() {
    return this.levels.get().at(-1);
  }

  /** Shows the folder once it has been read, unless another is shown by then. */
  async enter(path: string) {
    const from = this.shown?.path;
    const level = { path, files: await getFilesOfPath(path) };
    if (this.shown?.path === from) this.levels.set([...this.levels.get(), level]);
  }

  leave() {
    const levels = this.levels.get();
    if (levels.length > 1) this.levels.set(levels.slice(0, -1));
  }

  async reread({ path } = this.shown!) {
    this.put(path, await getFilesOfPath(path));
  }

  async remove({ path, files: known }: Level, file: FileEntry) {
    await files.remove(`${path}/${file.name}`);
    this.put(path, known.filter((other) => other !== file));
  }

  private put(path: string, entries: FileEntry[]) {
    this.levels.set(this.levels.get().map((level) => (level.path === path ? { path, files: entries } : level)));
  }
}

/** "1.50KB" */
export function renderSize(size: number) {
  const units = ['B', 'KB', 'MB'];
  while (size > 1000 && units.length > 1) {
    size /= 1000;
    units.shift();
  }
  return size.toFixed(2) + units[0];
}
