import { observer } from 'mobx-react-lite';
import { SecondClock } from '@/data/stores';
import { Bold, KWBText } from '@/ui';
import { appStyles, useColors } from '@/ui/theme';

const MINUTE = 60;
const HOUR = 60 * MINUTE;

/** The last day of a registration, second by second; nothing once it is over. `endTime` is in Unix seconds. */
export const RegistrationCountdown = observer(function RegistrationCountdown({ endTime }: { endTime: number }) {
  const { danger } = useColors();
  const left = endTime - SecondClock.now;
  if (left <= 0) return null;
  const parts: [number, string][] = [
    [Math.floor(left / HOUR) % 24, ' giờ '],
    [Math.floor(left / MINUTE) % 60, ' phút '],
    [left % MINUTE, ' giây'],
  ];
  return (
    <KWBText style={[appStyles.blockquote, { color: danger }]}>
      {'Còn '}
      {parts.map(([number, unit]) => (
        <KWBText key={unit}>
          <Bold>{String(number).padStart(2, '0')}</Bold>
          {unit}
        </KWBText>
      ))}
    </KWBText>
  );
});
