/*
 * Makes up Vietnamese names and phone numbers by drawing parts through the `Chance` that the
 * caller brings. A full name is a family name, a space and the given part, and `newName` counts on
 * that shape.
 */
import type { Chance } from '../chance';

const families = [
  'Nguyễn',
  'Trần',
  'Lê',
  'Phạm',
  'Huỳnh',
  'Phan',
  'Vũ',
  'Võ',
  'Đặng',
  'Bùi',
  'Đỗ',
  'Hồ',
  'Ngô',
  'Dương',
  'Lý',
  'Đoàn',
] as const;

const women = [
  'Thị Hồng Nhung',
  'Ngọc Ánh',
  'Thị Thu Thảo',
  'Khánh Linh',
  'Thị Mỹ Duyên',
  'Phương Uyên',
  'Thị Kim Ngân',
  'Hoàng Yến',
  'Thị Bích Trâm',
  'Diễm Quỳnh',
  'Thị Tuyết Mai',
  'Thanh Trúc',
  'Thị Cẩm Tú',
  'Như Ý',
] as const;

const men = [
  'Văn Hùng',
  'Minh Quân',
  'Hữu Phước',
  'Đức Thịnh',
  'Quốc Bảo',
  'Thanh Sơn',
  'Văn Lộc',
  'Gia Huy',
  'Trọng Nghĩa',
  'Hoàng Long',
  'Tấn Phát',
  'Anh Tuấn',
  'Văn Đạt',
  'Công Minh',
] as const;

const prefixes = [
  '0903',
  '0908',
  '0912',
  '0918',
  '0933',
  '0938',
  '0967',
  '0976',
  '0985',
  '0352',
  '0386',
  '0774',
] as const;

export const manName = (by: Chance) => `${by.pick(families)} ${by.pick(men)}`;
/** Who has the name of somebody else is of another family: pickers tell the people of a crew apart by their names alone. */
export function newName(name: string, taken: Set<string>): string {
  const given = name.slice(name.indexOf(' '));
  // The given part still has its leading space, so a family goes straight in front. The wanted
  // name is tried first, then the families in order; when all are taken, the name comes back as it
  // was, a duplicate.
  const free = [name, ...families.map((family) => family + given)].find((one) => !taken.has(one)) ?? name;
  taken.add(free);
  return free;
}

export const personName = (by: Chance) => (by.happens(0.5) ? manName(by) : `${by.pick(families)} ${by.pick(women)}`);
/**
 * Starting at 100,000 gives six digits without padding: 0903 and a draw of 5 make 0903100005.
 */
export const phoneNumber = (by: Chance) => by.pick(prefixes) + String(100_000 + by.below(900_000));
