export interface Download {
  contentType: string;
  /** Pictures, films and sounds come as bytes, everything else as text. */
  content: string | Uint8Array;
}

export interface Files {
  /** Nothing when the address gives no file. */
  download(url: string): Promise<Download | undefined>;
}
