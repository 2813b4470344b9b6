import { parseAttachments, UploadStatus, writeAttachments, type Attachment } from '#/framework/core/files/attachment';
import { guid } from '#/framework/core/values/guid';
import { md5 } from '#/framework/core/values/md5';
import { FileRequestManager } from '#/framework/function/files/FileRequestManager';
import { Store } from '#/framework/runtime/overlays/store';

/** A file of the phone. */
export interface NewFile {
  uri: string;
  fileName: string;
  fileSize: number;
  type: string;
}

export interface ListedFile extends Omit<Attachment, 'url' | 'fileSize'> {
  fileSize?: number | string;
  /** Where the server shows it. */
  url?: string;
  /** Where the phone has it. */
  uri?: string;
  /** How much of it has been sent, from 0 to 1. */
  progress?: number;
}

const { onUploading, success, failed } = UploadStatus;

/**
 * The files of one field of one record. Each is sent at once; the record gets their value when all have arrived.
 * They belong to the record and not to the view, which a list may draw anew while files are on their way.
 */
export class AttachmentList {
  readonly files = new Store<readonly ListedFile[]>([]);
  private readonly underWay = new Set<Promise<void>>();
  /** What the record held when it was last read or written. */
  private recorded = '';

  constructor(
    private readonly write: (value: string) => void,
    private readonly format?: { hasEndings?: boolean },
  ) {}

  /** Takes over what others have written into the record. Files on their way stay. */
  read(value: unknown) {
    const text = String(value ?? '');
    if (text === this.recorded) return;
    this.recorded = text;
    const files = this.files.get();
    const stored = parseAttachments(text).map((file) => ({ ...files.find(({ id }) => id === file.id), ...file }));
    this.files.set([...stored, ...files.filter(({ fileStatus }) => fileStatus === onUploading)]);
  }

  private has = (status: ListedFile['fileStatus']) => this.files.get().some(({ fileStatus }) => fileStatus === status);

  get isUploading() {
    return this.has(onUploading);
  }

  get isComplete() {
    return !this.has(onUploading) && !this.has(failed);
  }

  /** The number of files without those that failed. */
  get count() {
    return this.files.get().filter(({ fileStatus }) => fileStatus !== failed).length;
  }

  /** The size of all listed files, in bytes. */
  get size() {
    return this.files.get().reduce((sum, { fileSize }) => sum + (Number(fileSize) || 0), 0);
  }

  /** The record's text for the files that have arrived. */
  get value() {
    return writeAttachments(this.files.get() as Attachment[], this.format);
  }

  async settled() {
    while (this.underWay.size) await Promise.all(this.underWay);
  }

  /** With `isReplacing` the new files take the place of the others. The record keeps its value until they have arrived. */
  add(files: NewFile[], { isReplacing = false } = {}) {
    const added = files.map((file) => ({ ...file, id: guid(), path: '', fileStatus: onUploading }));
    this.files.set([...(isReplacing ? [] : this.files.get()), ...added]);
    for (const { id } of added) this.send(id);
  }

  retry(id: string) {
    this.change(id, { fileStatus: onUploading, progress: 0 });
    this.send(id);
  }

  remove(id: string) {
    this.files.set(this.files.get().filter((file) => file.id !== id));
    this.report();
  }

  private change(id: string, changes: Partial<ListedFile>) {
    this.files.set(this.files.get().map((file) => (file.id === id ? { ...file, ...changes } : file)));
  }

  private send(id: string) {
    const { uri = '', fileName } = this.files.get().find((file) => file.id === id)!;
    const file = { uri, fileName, onProgress: (progress: number) => this.change(id, { progress }) };
    const sending = new FileRequestManager()
      .uploadFile(file, (answer) => {
        if (!answer.success) return this.change(id, { fileStatus: failed });
        const { name, path, url, size } = answer.result;
        this.change(id, { id: md5(path), fileName: name, path, url, fileSize: size, fileStatus: success });
        this.report();
      })
      .finally(() => this.underWay.delete(sending));
    this.underWay.add(sending);
  }

  private report() {
    if (!this.isComplete) return;
    this.recorded = this.value;
    this.write(this.recorded);
  }
}
