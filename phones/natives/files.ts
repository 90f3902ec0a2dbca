const held = new Map<string, { content: Buffer }>();

/** expo-file-system, FileSystemFile.kt and FileSystemFile.swift */
class FileSystemFile {
  constructor(readonly uri: string) {}
  validatePath() {}
  get exists() {
    return held.has(this.uri);
  }
  async base64() {
    const file = held.get(this.uri);
    if (!file) throw new Error(`There is no file ${this.uri}`);
    return file.content.toString('base64');
  }
  delete() {
    if (!held.delete(this.uri)) throw new Error(`There is no file ${this.uri}`);
  }
}

/** Android writes into the file itself, piece by piece; what broke off stays there. */
async function downloadFileAsync(url: string, { uri }: FileSystemFile) {
  const reply = await fetch(url);
  if (!reply.ok) throw new Error(`Unable to download a file: ${reply.status}`);
  const file = { content: Buffer.alloc(0) };
  held.set(uri, file);
  file.content = Buffer.from(await reply.arrayBuffer());
  return uri;
}

export const FileSystem = {
  FileSystemFile,
  FileSystemDirectory: FileSystemFile,
  FileSystemUploadTask: class {},
  FileSystemDownloadTask: class {},
  FileSystemWatcher: class {},
  cacheDirectory: 'file:///cache/',
  downloadFileAsync,
};

/** What lies in the phone's folders. */
export const filesLeft = () => [...held.keys()];
