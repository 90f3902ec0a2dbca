import { observer } from 'mobx-react-lite';
import type { StyleProp, TextStyle } from 'react-native';
import { DateUtil, TimeUtil } from '@/core/dates';
import { fill, strings } from '@/core/texts';
import { Clock } from '@/data/stores';
import { ageOf, SENT_AT, type Age, type Notice } from '@/domain/notices';
import { KWBText } from '@/ui';
import { appStyles } from '@/ui/theme';

interface SentProps {
  notice: Pick<Notice, 'record' | 'sentAt'>;
  /** How the age is told; without one the time of day stands there. */
  inWords: (age: number) => Age | undefined;
  style: StyleProp<TextStyle>;
}

const texts = { minutes: 'text_minutes_ago', hours: 'text_hours_ago' } as const;

/** When a notice was sent. It follows the clock, the row around it does not. */
export const Sent = observer(function Sent({ notice: { record, sentAt }, inWords, style }: SentProps) {
  const age = inWords(ageOf(sentAt, Clock.now));
  const time = age ? fill(strings(texts[age.unit]), String(age.count)) : TimeUtil.convert(record.sentAt, SENT_AT);
  const date = DateUtil.convertLocal(DateUtil.convert(record.sentAt, SENT_AT));
  return <KWBText style={[appStyles.blockquote, style]}>{[time, date].filter(Boolean).join(' | ')}</KWBText>;
});
