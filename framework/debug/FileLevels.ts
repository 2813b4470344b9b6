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
    const read = await getFilesOfPath(path);
    this.change(path, () => read);
  }

  async remove({ path }: Level, { name }: FileEntry) {
    await files.remove(`${path}/${name}`);
    this.change(path, (known) => known.filter((file) => file.name !== name));
  }

  private change(path: string, next: (known: FileEntry[]) => FileEntry[]) {
    this.levels.set(this.levels.get().map((level) => (level.path === path ? { path, files: next(level.files) } : level)));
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
