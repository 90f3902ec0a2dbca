import { StyleSheet } from 'react-native';
import { dayText, type Campaign } from '@/domain/deals';
import { Bold, KWBAction, KWBIcon, KWBText } from '@/ui';
import { metrics } from '@/ui/theme';

/** "08:00 20/03/2026", the day in bold; a line never ends between them. */
const Moment = ({ time, date }: { time: string; date?: string }) => (
  <>
    {`${time}\u00A0`}
    <Bold>{dayText(date)}</Bold>
  </>
);

interface WindowProps {
  label: string;
  from: { time: string; date?: string };
  to: { time: string; date?: string };
}

/** From when until when something is possible. */
export const Window = ({ label, from, to }: WindowProps) => (
  <KWBText as="blockquote">
    {`${label} `}
    <Moment {...from} />
    {' - '}
    <Moment {...to} />
  </KWBText>
);

/** When companies may join a campaign: from the beginning of a day to the end of another. */
export function RegistrationWindow({ label, info }: { label: string; info: Campaign }) {
  const { start_registration_date: start, end_registration_date: end } = info;
  return (
    <Window
      label={label}
      from={{ time: start ? '00:00' : '', date: start }}
      to={{ time: end ? '23:59' : '', date: end }}
    />
  );
}

/** Opens more about what stands beside it. */
export const More = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <KWBAction
    title={title}
    titleStyle={styles.more}
    titleProps={{ allowFontScaling: false }}
    iconRight={<KWBIcon name="chevron-forward" size={16} define="link" />}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  more: { fontSize: metrics.normalText },
});
