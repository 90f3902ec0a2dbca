import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { DateUtil } from '@/core/dates';
import { readReply } from '@/core/http';
import { KWBHandler } from '@/core/system';
import { listSearch } from '@/core/text';
import { strings } from '@/core/texts';
import { readIncidents } from '@/data/quality';
import type { Incident } from '@/domain/quality';
import { Bold, KWBText } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { SearchPage } from '@/ui/search';
import { ProblemItem, ProblemSkeleton } from './ProblemItem';

/** So many days back are searched, besides today. */
const DAYS = 60;

/** One text: only a name that begins with it is found by a single letter. */
const textOf = ({ customerName, ticketCode, customerPhone }: Incident) =>
  `${customerName} ${ticketCode} ${customerPhone}`;

const call = (phone: string) => void KWBHandler.dial(phone);
const renderItem = (problem: Incident) => <ProblemItem problem={problem} onCall={call} />;

/** Finds the incidents of the last weeks by a passenger's name or phone number, or by a ticket's code. */
export default function ProblemSearch({ navigation, route }: ScreenProps) {
  useScreen<'ProblemSearch'>({ navigation, route });
  const [{ fromDate, toDate }] = useState(() => ({
    fromDate: DateUtil.getPrevious(DAYS, 'days'),
    toDate: DateUtil.getCurrent(),
  }));
  return (
    <SearchPage
      placeholder={strings('input_search_phone_name')}
      tip={strings('text_tip_search_problem')}
      isOfCards
      read={async (keyword) =>
        readReply(await readIncidents(fromDate, toDate), (incidents) => listSearch(incidents, textOf)(keyword))
      }
      renderHead={(count) => (
        <KWBText as="subtext" style={styles.head}>
          <Bold>{count}</Bold>
          {` ${strings('text_result_search').toLowerCase()} ${DateUtil.convertLocal(fromDate)}`}
        </KWBText>
      )}
      renderItem={renderItem}
      keyOf={({ key }) => key}
      skeleton={<ProblemSkeleton />}
    />
  );
}

const styles = StyleSheet.create({ head: { padding: 15, paddingBottom: 0 } });
