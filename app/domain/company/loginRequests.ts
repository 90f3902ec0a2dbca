interface Chip {
  backgroundColor: string;
  text: string;
  color: string;
}

const approved: Chip = { backgroundColor: '#F6FFED', text: 'Đã duyệt', color: '#389E0D' };

const chips: readonly Chip[] = [
  { backgroundColor: '#FFFEE6', text: 'Chờ duyệt', color: '#D9A300' },
  approved,
  { backgroundColor: '#FFF1F0', text: 'Đã chặn', color: '#F5222D' },
];

/** The state of a device's request to sign in. A company that does not check devices approves them all. */
export const parseStatusOfRequest = (status: number, isChecked: boolean): Chip | undefined =>
  isChecked ? chips[status] : approved;
