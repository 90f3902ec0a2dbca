/*
 * Puts together the screen about a company's incidents: its present standing, the penalty in force
 * and the figures of a chosen half month. Two loads feed it. The standing serves the first two
 * sections and does not depend on the chosen day, while the scores are read for the half month in
 * which that day lies. The button in the header and the retry links in the sections share one
 * reload, which asks for both again.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { KWBHandler } from '@/core/system';
import { strings } from '@/core/texts';
import { readScores, readStanding, type Standing } from '@/data/quality';
import { getPeriod } from '@/domain/dates';
import { penaltyAfter, PenaltyTable } from '@/reports';
import { useChosenDay } from '@/trip/day';
import { failureText, KWBActionSheet, KWBContainer, type ActionSheetHandle } from '@/ui';
import { Card } from '@/ui/figures';
import { StaleNotice, useLoad } from '@/ui/load';
import { HeaderButton, useScreen, type ScreenProps } from '@/ui/screen';
import { SectionPage } from '@/ui/tabs/SectionPage';
import { useStable } from '@/ui/useStable';
import { EfficiencyStatistic } from './EfficiencyStatistic';
import { openLearnMore } from './learnMore';
import { SummaryCard } from './SummaryCard';

interface PenaltyProps extends Standing {
  /**
   * Reloads the whole screen, not only the half month that failed.
   */
  onRetry: () => void;
}

/** What the half month before costs the company now, if anything. */
function Penalty({ today, current, past, onRetry }: PenaltyProps) {
  // If the past was read, the card appears only when there is a penalty. If it could not be read
  // but the current half month could, the card appears with the notice alone. If both failed, it
  // stays away.
  const penalty = penaltyAfter(past.ok ? past.data : undefined);
  // Where nothing could be read, the card above says so.
  if (past.ok ? !penalty : !current.ok) return null;
  return (
    <Card title="Các mức phạt hiện tại" testID="penalty" action={{ title: 'Tìm hiểu thêm', onPress: openLearnMore }}>
      {penalty && <PenaltyTable penalty={penalty} date={today} />}
      {!past.ok && <StaleNotice text={failureText(past)} isInCard onPress={onRetry} />}
    </Card>
  );
}

/** How the company's incidents stand, what they cost, and what they are made of. */
export default observer(function Efficiency({ navigation, route }: ScreenProps) {
  // Names standing and scores before they are declared below. That works because the function runs
  // only on a press, when the render has long set them; calling it during the render would throw.
  const reload = useStable(() => {
    void standing.reload();
    void scores.reload();
  });
  const { defaultParam } = useScreen<'Efficiency'>({
    navigation,
    route,
    setOptions: () =>
      navigation.setOptions({
        headerRight: () => <HeaderButton name="reload" label={strings('action_reload')} onPress={reload} />,
      }),
  });
  const [chosen, setChosen] = useChosenDay(defaultParam.date);
  // Days of the same half month lead to the same first day, so choosing another one among them
  // does not change what the scores are loaded for.
  const date = getPeriod(chosen).fromDate;
  const standing = useLoad('', readStanding);
  // The date is both the key of the load and what is read, so the two must change together.
  const scores = useLoad(date, () => readScores(date));

  // Opened by offerSupport alone, which does nothing as long as the standing has brought no
  // contact. The number is dialled only after the entry in the sheet is pressed.
  const sheet = useRef<ActionSheetHandle>(null);
  const offerSupport = () => {
    const contact = standing.data?.contact;
    if (!contact) return;
    const { name, phone } = contact;
    const title = `${phone} (${name})`;
    sheet.current?.show('Liên hệ hỗ trợ', '', [{ title, onPress: () => void KWBHandler.dial(phone) }]);
  };

  // The penalty section has no content until the standing is ready and while it is being reloaded,
  // so an old penalty is not shown beside a summary that is still being renewed.
  return (
    <KWBContainer>
      <SectionPage
        sections={[
          {
            key: 'summary',
            title: 'Tình trạng vận hành',
            content: <SummaryCard standing={standing} onSupport={offerSupport} onRetry={reload} />,
          },
          {
            key: 'penalty',
            title: 'Mức phạt hiện tại',
            content: standing.state === 'ready' && !standing.isReloading && (
              <Penalty {...standing.data} onRetry={reload} />
            ),
          },
          {
            key: 'statistic',
            title: 'Sự cố nhà xe',
            content: <EfficiencyStatistic date={date} scores={scores} onChangeDate={setChosen} onRetry={reload} />,
          },
        ]}
      />
      <KWBActionSheet ref={sheet} />
    </KWBContainer>
  );
});
