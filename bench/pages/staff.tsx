import { registerRootComponent } from 'expo';
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { EmployeeStore } from '@/data/stores';
import type { EmployeeAccount, EmployeeRecord } from '@/domain/records';
import { StaffTabs } from '@/staff/list/StaffTabs';
import { typeSlowly } from './blocks';
import { Phone, timed } from './phone';

const families = ['Nguyễn', 'Trần', 'Lê', 'Phạm', 'Huỳnh', 'Võ', 'Đặng', 'Bùi'];
const names = ['Văn Hùng', 'Thị Hồng Nhung', 'Minh Quân', 'Ngọc Ánh', 'Hữu Phước', 'Khánh Linh', 'Quốc Bảo'];

const people = Array.from({ length: 2000 }, (_, index) => ({
  id: String(index),
  fullName: `${families[index % 8]} ${names[index % 7]} ${index % 30}`,
  phone: '',
  type: String([1, 2, 4][index % 3]),
  agentId: '1102',
  isWorking: index % 9 !== 8,
  account: {
    username: `nv${index}.demo`,
    phone: `0905${String(100_000 + index)}`,
    accountId: String(index),
    is_prg_status: 1,
    roles: [{ id: 2, name: 'Nhân viên phòng vé' }],
  } as Partial<EmployeeAccount>,
})) as unknown as EmployeeRecord[];

EmployeeStore.assign({
  employee: people,
  agent: [{ id: 1102, name: 'VP Bến Xe Miền Đông' }],
  loading: false,
  loaded: true,
});

const nothing = () => undefined;
const presses = { open: nothing, showActions: nothing };

/** The same views and texts, whose contents are known beforehand. */
const StillCard = () => (
  <View style={still.card}>
    <View style={still.lines}>
      {['Bùi Hữu Phước 4', 'Tài xế', 'VP Bến Xe Miền Đông'].map((text) => (
        <View key={text} style={still.line}>
          <Text numberOfLines={1}>{text}</Text>
          <Text numberOfLines={1}>Nhân viên phòng ...</Text>
        </View>
      ))}
      <Text style={still.mark}>Đang làm việc</Text>
    </View>
    <View style={still.menu}>
      <Text>⋮</Text>
    </View>
  </View>
);

/** As many cards as the list draws, below its tabs and its search, in scrollers like those of the app. */
const Still = () => (
  <>
    <ScrollView horizontal style={still.tabs} contentContainerStyle={still.row}>
      {['Tất cả', 'Nhân viên', 'Tài xế', 'Phụ xe'].map((title) => (
        <View key={title} style={still.tab}>
          <Text>{title}</Text>
        </View>
      ))}
    </ScrollView>
    <View style={still.search}>
      <TextInput placeholder="Tìm kiếm nhân viên" />
    </View>
    <ScrollView horizontal style={still.pages}>
      <View style={still.page}>
        <ScrollView>
          {Array.from({ length: 7 }, (_, index) => (
            <StillCard key={index} />
          ))}
        </ScrollView>
      </View>
    </ScrollView>
  </>
);

type Shown = 'staff' | 'none' | 'still';

let show: (next: Shown) => void = nothing;

function Page() {
  const [shown, setShown] = useState<Shown>('staff');
  show = setShown;
  return (
    <Phone>
      {shown === 'staff' && <StaffTabs presses={presses} />}
      {shown === 'still' && <Still />}
    </Phone>
  );
}

const bench = { show: (next: Shown) => timed(() => show(next)), type: typeSlowly };

export type StaffBench = typeof bench;

Object.assign(window, { bench });
registerRootComponent(Page);

const still = StyleSheet.create({
  tabs: { flexGrow: 0, height: 44, borderBottomWidth: 1 },
  row: { flexGrow: 1 },
  pages: { flex: 1 },
  page: { width: 390, height: '100%' },
  tab: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  search: { height: 40, margin: 15, borderWidth: 1 },
  card: { flexDirection: 'row', marginHorizontal: 15, marginTop: 15, paddingLeft: 15, boxShadow: '0 1px 3px #0003' },
  lines: { flex: 1, gap: 8, paddingVertical: 15 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 10, minHeight: 18 },
  mark: {
    alignSelf: 'flex-start',
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 4,
    backgroundColor: '#E6F6FF',
  },
  menu: { width: 44, height: 50, alignItems: 'center', justifyContent: 'center' },
});
