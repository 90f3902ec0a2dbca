export const NumberUtil = {
  getRandomIntInclusive(min: number, max: number) {
    const first = Math.ceil(min);
    return first + Math.floor(Math.random() * (Math.floor(max) - first + 1));
  },
};
