/**
 * Tells a file's MIME type by the ending of its name. The table reads from type to endings, parted
 * by single spaces, and is turned round once, when the module loads, into a map from ".jpg" to
 * "image/jpeg". Endings must stand here in lower case, because names are lowered before the
 * lookup, and under one type only, because the later entry would win.
 */
const extensions: Record<string, string> = {
  'video/3gpp': '3gp',
  'application/vnd.android.package-archive': 'apk',
  'video/x-ms-asf': 'asf',
  'video/x-msvideo': 'avi',
  'application/octet-stream': 'bin class exe',
  'image/bmp': 'bmp',
  'text/plain': 'c h java log prop txt xml',
  'application/msword': 'doc',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document': 'docx',
  'application/vnd.ms-excel': 'xls',
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet': 'xlsx',
  'image/gif': 'gif',
  'application/x-gtar': 'gtar',
  'application/x-gzip': 'gz',
  'image/heic': 'heic',
  'text/html': 'htm html',
  'application/java-archive': 'jar',
  'image/jpeg': 'jpeg jpg',
  'application/x-javascript': 'js',
  'video/quicktime': 'mov',
  'audio/x-mpeg': 'mp3',
  'video/mp4': 'mp4 mpg4',
  'application/vnd.mpohun.certificate': 'mpc',
  'video/mpeg': 'mpe mpeg mpg',
  'audio/mpeg': 'mpga',
  'audio/ogg': 'ogg',
  'application/pdf': 'pdf',
  'image/png': 'png',
  'application/vnd.ms-powerpoint': 'pps ppt',
  'application/vnd.openxmlformats-officedocument.presentationml.presentation': 'pptx',
  'audio/x-pn-realaudio': 'rmvb',
  'application/rtf': 'rtf',
  'audio/x-wav': 'wav',
  'audio/x-ms-wma': 'wma',
  'audio/x-ms-wmv': 'wmv',
  'image/webp': 'webp',
  'application/vnd.ms-works': 'wps',
  'application/x-zip-compressed': 'zip',
};

/** A map: a member may call his photo "constructor". */
const types = new Map(
  Object.entries(extensions).flatMap(([type, names]) => names.split(' ').map((name) => [`.${name}`, type])),
);

export const MimeTypeUtils = {
  /** The MIME type by a file's name. An unknown ending gives the type that stands for any. */
  getMimeType: (name: string) => types.get(name.slice(Math.max(0, name.lastIndexOf('.'))).toLowerCase()) ?? '*/*',
};
