import { useState } from 'react';
import { RootNavigation } from '@/core/navigation';
import { NumberUtil } from '@/core/numbers';
import { AppEnvironment, loginBanners } from '@/core/settings';
import { KWBScaleImage, KWBView } from '@/ui';
import { metrics } from '@/ui/theme';

const pick = () => loginBanners[NumberUtil.getRandomIntInclusive(0, loginBanners.length - 1)];

/** One of the configured banners, a new one at each visit. */
export function Banner() {
  const [banner] = useState(pick);
  if (AppEnvironment.ROLE_APP !== 'Manager' || !banner?.image) return null;
  const open = () => RootNavigation.navigate('Web', { uri: banner.link });
  return (
    <KWBView style={{ marginTop: 25 }}>
      <KWBScaleImage testID="banner" source={banner.image} width={metrics.widthScreen - 30} onPress={open} />
    </KWBView>
  );
}
