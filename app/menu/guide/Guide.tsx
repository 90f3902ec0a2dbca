import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { JsonUtil } from '@/core/json';
import { RootNavigation, type ParamOf } from '@/core/navigation';
import { ServiceCode } from '@/core/settings';
import { roleParameters } from '@/data/control';
import { KWBContainer, KWBView } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { appStyles } from '@/ui/theme';
import { EntryRow } from '../entries/EntryRow';

type Article = NonNullable<ParamOf<'GuideDetail'>['guide']>;

/** The articles for this app. They are published without a release of it. */
const readArticles = () => JsonUtil.recordsIn<Article>(roleParameters(ServiceCode.APP_CONFIG_GUIDE));

const open = (guide: Article) => RootNavigation.navigate('GuideDetail', { title: guide.text, guide });

const Line = () => <KWBView define="separator" style={[appStyles.separator, { marginHorizontal: 15 }]} />;

/** How the app is used, article by article. */
export default function Guide({ navigation, route }: ScreenProps) {
  useScreen<'Guide'>({ navigation, route });
  const [articles] = useState(readArticles);
  return (
    <KWBContainer>
      <FlashList
        data={articles}
        keyExtractor={({ id }, index) => String(id || `#${index}`)}
        showsVerticalScrollIndicator={false}
        ItemSeparatorComponent={Line}
        renderItem={({ item }) => <EntryRow {...item} text={item.text ?? ''} chevron onPress={() => open(item)} />}
      />
    </KWBContainer>
  );
}
