const style = document.createElement('style');

/** Draws texts as large as a phone's setting would; those inside a larger text go with it. */
export const setTextSize: ((size: number) => void) | undefined = (size) => {
  style.textContent = `[dir=auto] { zoom: ${size} } [dir=auto] [dir=auto] { zoom: 1 }`;
  document.head.append(style);
};
