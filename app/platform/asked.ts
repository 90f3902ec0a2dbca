export interface Asked {
  facility: string;
  value: string;
}

declare global {
  interface Window {
    __asked?: Asked[];
  }
}

/** What the page asked of the system around it. Nothing of it can be seen inside the page, so it is listed here. */
export function recordAsked(facility: string, value: string) {
  if (typeof window === 'undefined') return;
  (window.__asked ??= []).push({ facility, value });
}
