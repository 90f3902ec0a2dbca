import { strings } from '@/core/texts';
import { KWBContainer } from '@/ui';
import { EmptyState } from '@/ui/emptyState';
import { useScreen, type ScreenProps } from '@/ui/screen';

/** Stands in for a screen that is not built yet. */
export function Placeholder({ navigation, route }: ScreenProps) {
  useScreen({ navigation, route });
  return (
    <KWBContainer>
      <EmptyState text={strings('text_screen_planned')} />
    </KWBContainer>
  );
}
