import { FlashList } from '@shopify/flash-list';
import { createRef, type ReactNode } from 'react';

import { createRoot, type Root } from 'react-dom/client';
import { Text, View } from 'react-native';
import { KWBDateMultiplePicker, KWBItemPicker, KWBText, KWBView, longestSheet, type SheetHandle } from '@/ui';
import { OverlayHost } from '@/ui/overlay';
import { appStyles, colors } from '@/ui/theme';
import { typeSlowly, wholeOf } from './blocks';
import { Phone } from './phone';

const numbers = (count: number) => Array.from({ length: count }, (_, index) => index);

const ROWS = numbers(200);
const records = numbers(5000).map((index) => ({
  id: String(index),
  name: `51B-${String(10_000 + ((index * 7919) % 90_000))}`,
  note: `Nguyễn Văn Tài ${index}`,
}));

/** The sheet's title and search take so much of its height. */
const ABOVE_LIST = 98;

const textColour = { color: colors.primaryTextColor };
const noteColour = { color: colors.secondaryTextColor };
const background = { backgroundColor: colors.white };

const BareRow = ({ item }: { item: (typeof records)[number] }) => (
  <View style={[appStyles.item, appStyles.pack, { minHeight: 54 }]}>
    <View style={{ flex: 1, marginRight: 15 }}>
      <Text style={[appStyles.text, textColour]}>{item.name}</Text>
      <Text style={[appStyles.subtext, noteColour]}>{item.note}</Text>
    </View>
    <View style={{ width: 20 }} />
  </View>
);

const Line = () => <View style={{ height: 1, marginHorizontal: 15, backgroundColor: colors.secondaryTextColor }} />;

const sheet = createRef<SheetHandle>();
const openSheet = () => sheet.current?.show();
const range = { fromDate: '2024-05-10', toDate: '2024-05-12' };
const calendar = (minDate: string, maxDate: string) => (
  <KWBDateMultiplePicker ref={sheet} value={range} calendarProps={{ minDate, maxDate }} />
);

/** What is drawn first, and what then opens it; without the latter, the drawing itself is what counts. */
const pages: Record<string, { content: ReactNode; open?: () => void }> = {
  kitRows: {
    content: ROWS.map((row) => (
      <KWBView key={row} define="content" style={appStyles.item}>
        <KWBText define="text" style={appStyles.text}>
          {row}
        </KWBText>
      </KWBView>
    )),
  },
  plainRows: {
    content: ROWS.map((row) => (
      <View key={row} style={[appStyles.item, background]}>
        <Text style={[appStyles.text, textColour]}>{row}</Text>
      </View>
    )),
  },
  listSheet: {
    content: <KWBItemPicker ref={sheet} source={records} map={{ value: 'id', text: 'name', subtext: 'note' }} />,
    open: openSheet,
  },
  bareList: {
    content: (
      <View style={{ height: longestSheet - ABOVE_LIST }}>
        <FlashList data={records} renderItem={BareRow} keyExtractor={({ id }) => id} ItemSeparatorComponent={Line} />
      </View>
    ),
  },
  longCalendar: { content: calendar('1900-01-01', '2100-12-31'), open: openSheet },
  shortCalendar: { content: calendar('2023-06-01', '2025-05-31'), open: openSheet },
};

export type KitPage = 'kitRows' | 'plainRows' | 'listSheet' | 'bareList' | 'longCalendar' | 'shortCalendar';

let shown: { root: Root; holder: HTMLElement } | undefined;

const bench = {
  async show(name: KitPage): Promise<number> {
    const { content, open } = pages[name] ?? {};
    shown?.root.unmount();
    shown?.holder.remove();
    const holder = document.body.appendChild(document.createElement('div'));
    holder.style.cssText = 'position: absolute; inset: 0; display: flex; flex-direction: column';
    const root = createRoot(holder);
    shown = { root, holder };
    const drawing = wholeOf(() =>
      root.render(
        <Phone>
          {content}
          <OverlayHost />
        </Phone>,
      ),
    );
    if (!open) return drawing;
    await drawing;
    return wholeOf(open);
  },
  /** Into the search of the open list sheet. */
  type: typeSlowly,
};

export type KitBench = typeof bench;

Object.assign(window, { bench });
