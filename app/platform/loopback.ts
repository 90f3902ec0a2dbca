/** Whether an address is this machine itself: the only one that may be spoken to in the clear. */
export const isLoopback = (hostname: string) => /^(localhost|\[::1\]|127(\.\d{1,3}){3})$/.test(hostname);
