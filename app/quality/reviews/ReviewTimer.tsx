import { answer } from '@/core/navigation';
import { RangePage } from '@/ui';
import { renderHeaderBackImage, useScreen, type ScreenProps } from '@/ui/screen';

/** From which days the reviews, or the trips that they are about, may be. */
export default function ReviewTimer({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'ReviewTimer'>({
    navigation,
    route,
    setOptions: () => navigation.setOptions({ headerLeft: renderHeaderBackImage }),
  });
  return <RangePage range={defaultParam.timer} onApply={(range) => answer<'ReviewTimer'>(range)} />;
}
