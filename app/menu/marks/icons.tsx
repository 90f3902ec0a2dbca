import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { KWBBadge, KWBIcon } from '@/ui';
import { TabMarks } from './store';

interface TabIconProps {
  color: string;
}

const MOST = 99;

/** Nothing: there is no mark. Without a value it is a dot. */
type Mark = { value?: string } | undefined;

const MarkedIcon = ({ name, color, mark }: TabIconProps & { name: string; mark: Mark }) => (
  <View>
    <KWBIcon name={name} size={20} color={color} />
    {mark && (
      <KWBBadge
        status="error"
        value={mark.value}
        textProps={{ allowFontScaling: false }}
        containerStyle={mark.value ? styles.count : styles.dot}
        testID="tab-mark"
      />
    )}
  </View>
);

export const OverallIconTab = observer(function OverallIconTab({ color }: TabIconProps) {
  useEffect(() => TabMarks.showOverview(), []);
  return <MarkedIcon name="stats-chart-outline" color={color} mark={TabMarks.isOverviewNew ? {} : undefined} />;
});

export const NotificationIconTab = observer(function NotificationIconTab({ color }: TabIconProps) {
  const { unseen } = TabMarks;
  const mark = unseen > 0 ? { value: unseen > MOST ? `${MOST}+` : String(unseen) } : undefined;
  return <MarkedIcon name="notifications-outline" color={color} mark={mark} />;
});

export const MenuIconTab = observer(function MenuIconTab({ color }: TabIconProps) {
  return <MarkedIcon name="menu-outline" color={color} mark={TabMarks.hasGuide ? {} : undefined} />;
});

const styles = StyleSheet.create({
  count: { position: 'absolute', top: -8, left: 11 },
  dot: { position: 'absolute', top: -2, right: -4 },
});
