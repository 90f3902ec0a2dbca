import type { Files } from './types';

const binary = /^(image|video|audio)\//;

export const files: Files = {
  async download(url) {
    try {
      const reply = await fetch(url);
      if (!reply.ok) return undefined;
      const contentType = reply.headers.get('content-type') ?? '';
      const content = binary.test(contentType) ? new Uint8Array(await reply.arrayBuffer()) : await reply.text();
      return { contentType, content };
    } catch {
      return undefined;
    }
  },
};
