import type { CallingStatus } from '@/domain/records';

type Row = [id: number, name: string, status: number, textColor: string, backgroundColor: string];

const rows: Row[] = [
  [100, 'Phòng vé gọi thành công', 1, '#000000', '#73D13D'],
  [200, 'Phòng vé gọi không nghe máy', -1, '#000000', '#FFD829'],
  [300, 'Phòng vé đã báo cho tài xế', 1, '#000000', '#84E6F8'],
  [400, 'Tài xế gọi thành công', 1, '#000000', '#52C41A'],
  [500, 'Tài xế gọi không nghe máy', -1, '#FFFFFF', '#DD2C00'],
  [600, 'Số điện thoại không đúng', -1, '#FFFFFF', '#000000'],
  [700, 'Số điện thoại không liên lạc được', -1, '#FFFFFF', '#DD2C00'],
  [800, 'Tài xế không tiện vận chuyển', -1, '#FFFFFF', '#000000'],
];

/** For companies that have no list of their own. */
export const defaultCallingStatuses: CallingStatus[] = [
  {
    id: 0,
    name: 'Chưa gọi',
    status: 0,
    isDisplay: true,
    style: {
      textColor: '#000000',
      backgroundColor: '#FFFFFF',
      borderRadius: 4,
      borderWidth: 1,
      borderColor: '#D5D5D5',
    },
  },
  ...rows.map(([id, name, status, textColor, backgroundColor]) => ({
    id,
    name,
    status,
    isDisplay: true,
    style: { textColor, backgroundColor, borderRadius: 4 },
  })),
];
