/** How a sale came about. */
export const createdTypes = [
  { id: 1, name: 'Đặt trước' },
  { id: 2, name: 'Phát sinh' },
] as const;
