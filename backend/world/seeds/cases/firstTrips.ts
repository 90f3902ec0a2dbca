import { atOffice, byDriver, everyday, online, paidTo, sellBookings } from '../bookings';
import { assignBus } from '../crew';
import { nextToday, type Cases, type Scene } from '../scene';

function toDaLat(scene: Scene) {
  const office = atOffice(scene);
  everyday(scene);
  sellBookings(scene, [
    [[0, 1], '0918222333', 'Phạm Thị Kim Ngân', { ...office, isOpxConfirmed: 1 }],
    [[3], '0937444111', 'Lê Minh Phúc', byDriver],
    [[7], '0946555222', 'Nguyễn Đức Anh', online],
    [[23, 24, 26, 27, 28], '0946444010', 'Võ Minh Khôi', office],
    [[30], '0971222018', 'Huỳnh Thị Mỹ Duyên', byDriver],
    [[32, 33, 34], '0989111207', 'Nguyễn Lê Phương Trinh'],
    [[35], '0935700612', 'Tạ Quang Minh', online],
    [[37, 38], '0902118845', 'Công Tằng Tôn Nữ Bảo Anh', office],
  ]);
  assignBus(scene.world, scene.trip);
}

/** The agent sees no customers but its own, so these sit in front. */
function toPhanThiet(scene: Scene) {
  const office = atOffice(scene);
  const deposit = { ...paidTo(scene.world, 1201, 'agent.demo'), originalAmount: 162_000 };
  sellBookings(
    scene,
    [
      [[0, 1], '0913555120', 'Trương Thị Ngọc Ánh', deposit],
      [[2], '0977410226', 'Phan Quốc Thái', deposit],
      [[4, 5, 6], '0909818273', 'Lâm Thị Thanh Tuyền', byDriver],
      [[8], '0938661540', 'Đinh Công Tráng'],
      [[21, 22], '0964120877', 'Mai Hoàng Yến Nhi', deposit],
    ],
    { seller: 'agent.demo' },
  );
  sellBookings(scene, [
    [[3], '0918402733', 'Hồ Văn Sang', office],
    [[9, 10, 11], '0902777015', 'Nguyễn Thị Cẩm Giang', office],
    [[13, 14], '0983340912', 'Bùi Tuấn Kiệt', online],
    [[16], '0935228406', 'Đặng Thị Lệ Quyên', byDriver],
    [[24, 25, 26, 27], '0971603358', 'Vũ Đình Trọng', office],
    [[32, 33], '0946019284', 'Lý Thị Kim Chi'],
  ]);
  assignBus(scene.world, scene.trip);
}

/** Sold by the stretch: two passengers share the fourth seat, one after the other. */
function toSaigon(scene: Scene) {
  const office = paidTo(scene.world, 2101, 'admin.kwb');
  sellBookings(scene, [
    [[0, 1], '0905221430', 'Y Blơi Niê Kđăm', office],
    [[4, 5], '0914773205', 'Hoàng Thị Bích Liên', office],
    [[7, 8, 9], '0978150624', 'Nguyễn Văn Thành Đạt', byDriver],
    [[10], '0932660718', "H'Hen Ayun", online],
    [[23, 24, 25, 26], '0947381150', 'Trần Thị Diệu Hiền', office],
    [[30, 31], '0966204913', 'Đoàn Minh Nhật'],
  ]);
  sellBookings(scene, [[[3], '0905000111', 'Phạm Thị Thu Thảo', office]], { from: 0, to: 1 });
  sellBookings(scene, [[[3], '0905000222', 'Nguyễn Hữu Phước']], { from: 1, to: 3 });
  assignBus(scene.world, scene.trip);
}

/** The busy trips on which the demo accounts begin, whatever the hour: employees, the agent, and the second company. */
export const firstTrips: Cases = {
  today: { routeId: 12, when: nextToday, planId: 41, play: toDaLat },
  agentToday: { routeId: 112, when: nextToday, play: toPhanThiet },
  stageToday: { routeId: 501, when: nextToday, play: toSaigon },
};
