/*
 * Lists the roles that accounts refer to by number and finds them by id. Ids are not written down
 * but follow from the position in `rows`, and several roles share one list of rights.
 */
import { agentRights, allRights, dispatcherRights, sellerRights } from './rights';

export interface Role {
  id: number;
  name: string;
  /** What clients judge by whether somebody may use them. */
  group: number;
  rights: readonly string[];
}

type Row = [name: string, group: number, rights: readonly string[]];

const bookkeeperRights = ['3000', '4000', '5004', '5051', '11026'];
const storeRights = ['5003', '5004'];

/**
 * Add new roles at the end: a row put in between shifts the ids of those below it, while seeded
 * accounts name roles by number. The first row is role 1, the last is role 31.
 */
const rows: readonly Row[] = [
  ['Quản lý', 1, allRights],
  ['Nhân viên phòng vé', 2, sellerRights],
  ['Đại lý', 3, agentRights],
  ['Điều hành', 0, dispatcherRights],
  ['Kế toán', 5, bookkeeperRights],
  ['Nhân viên kho', 6, storeRights],
  ['Phó giám đốc', 1, allRights],
  ['Trưởng phòng vé', 2, sellerRights],
  ['Trưởng ca phòng vé', 2, sellerRights],
  ['Tổng đài viên', 2, sellerRights],
  ['Trưởng nhóm tổng đài', 2, sellerRights],
  ['Nhân viên bán vé online', 2, sellerRights],
  ['Chăm sóc khách hàng', 2, sellerRights],
  ['Cộng tác viên', 3, agentRights],
  ['Trưởng phòng điều hành', 4, dispatcherRights],
  ['Điều phối trung chuyển', 4, dispatcherRights],
  ['Nhân viên bến', 4, dispatcherRights],
  ['Trưởng bến', 4, dispatcherRights],
  ['Giám sát hành trình', 4, dispatcherRights],
  ['Kế toán trưởng', 5, bookkeeperRights],
  ['Thủ quỹ', 5, bookkeeperRights],
  ['Kiểm soát vé', 5, bookkeeperRights],
  ['Trưởng kho hàng', 6, storeRights],
  ['Nhân viên giao nhận', 6, storeRights],
  ['Nhân viên bốc xếp', 6, storeRights],
  ['Kỹ thuật xe', 6, storeRights],
  ['Trưởng xưởng', 6, storeRights],
  ['Bảo vệ', 6, storeRights],
  ['Nhân sự', 5, bookkeeperRights],
  ['Tiếp thị', 2, sellerRights],
  ['Thư ký ban giám đốc', 2, sellerRights],
];

export const roles: readonly Role[] = rows.map(([name, group, rights], index) => ({
  id: index + 1,
  name,
  group,
  rights,
}));

const byId = new Map(roles.map((role) => [role.id, role]));

/**
 * Ids without a role are skipped. The order of the ids is kept, and `userOf` depends on it: the
 * first role found decides the user's group.
 */
export const rolesOf = (ids: readonly number[]): Role[] => ids.flatMap((id) => byId.get(id) ?? []);
