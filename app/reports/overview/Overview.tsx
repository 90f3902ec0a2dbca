import { useState } from 'react';
import { KWBContainer } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import OverviewPage from './OverviewPage';

/** The company's day as a screen of its own, also for another day than today. */
export default function Overview({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'Overview'>({ navigation, route });
  const [{ date }] = useState(defaultParam);
  return (
    <KWBContainer>
      <OverviewPage date={date} />
    </KWBContainer>
  );
}
