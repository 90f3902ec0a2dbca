import { View } from 'react-native';
import { CardSkeleton, KWBText } from '@/ui';
import { Change } from '@/ui/charts/Change';
import { SectionPage } from '@/ui/tabs/SectionPage';
import { appStyles } from '@/ui/theme';
import { LONG_NAME, type Sample } from './sample';

const titles = ['Kinh doanh', 'Vận hành', 'Việc cần làm', LONG_NAME, 'Marketing'];

/** What several areas use, but not every page of the app. */
export const sharedSamples: Record<string, Sample> = {
  CardSkeleton: { card: <CardSkeleton widths={['60%', '90%', '40%']} /> },
  Change: {
    better: <Change isUp isGood change={12.35} />,
    worse: <Change isUp={false} isGood={false} change={2234.5} />,
    led: <Change isLed isGood isUp={false} change={0} />,
  },
  SectionPage: {
    page: (
      <View style={{ height: 300 }}>
        <SectionPage
          sections={titles.map((title, index) => ({
            key: title,
            title,
            hasBadge: index === 2,
            content: (
              <View style={[appStyles.metric, { height: 120 + 40 * index, marginBottom: 10 }]}>
                <KWBText as="title">{title}</KWBText>
              </View>
            ),
          }))}
        />
      </View>
    ),
  },
};
