import type { ReactNode } from 'react';

/** The states in which a component is shown, by their names. A sample that holds a value is a component of its own. */
export type Sample = Record<string, ReactNode>;

export const LONG_NAME = 'Nguyễn Thị Phương Thảo Nguyên – Khách sạn Mường Thanh Luxury, 270 Võ Nguyên Giáp, Đà Nẵng';

export const people = [
  'Đặng Quỳnh Anh',
  'Nguyễn Văn Đức',
  'Trần Ngọc Bảo Châu',
  'Lê Hoàng Phúc',
  'Phạm Thị Minh Khuê',
  LONG_NAME,
].map((name, index) => ({ id: String(index + 1), name, phone: `090512200${index}` }));

export const vehicles = ['51B-123.45', '51B-987.65', '43B-012.34', '29B-555.66', '50F-001.23'].map(
  (license, index) => ({
    id: String(index + 1),
    license,
  }),
);
