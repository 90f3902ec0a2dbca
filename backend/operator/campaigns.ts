import { fields } from '../http/fields';
import { companyOf } from '../http/scope';
import type { UserCall } from '../http/service';
import { addDays } from '../world/clock';

const campaign = (id: number, name: string, approval: string, ends: string) => ({
  id,
  status: 'active',
  approval_status: approval,
  metadata: { temp_data: { campaign: { id: 900 + id, name, endRegistrationDate: `${ends} 23:59:59` } } },
});

/** The company's registrations for the maker's campaigns: open ones, and one whose time is over. */
export function registrations({ world, query, caller }: UserCall) {
  companyOf(caller, fields(query.filters).company_id);
  const today = world.clock.day();
  const data = [
    campaign(1, 'Vé rẻ giữa tuần', 'waiting', addDays(today, 10)),
    campaign(2, 'Đi sớm giảm sâu', 'rejected', addDays(today, 4)),
    campaign(3, 'Cuối tuần lên Đà Lạt', 'approved', addDays(today, 20)),
    campaign(4, 'Tết đoàn viên', 'waiting', addDays(today, -1)),
  ];
  return { data: { data } };
}
