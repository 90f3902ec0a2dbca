/*
 * Shows a single deal, handed over as a screen parameter, as a card on top of its conditions.
 * Pressing the card's link opens the benefit popup through its ref.
 */
import { useRef } from 'react';
import { EmptyState, KWBContainer } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { appStyles } from '@/ui/theme';
import { DealDetail } from './details/DealDetail';
import { DealItem } from './details/DealItem';
import { BenefitPopup, type BenefitHandle } from './documents/BenefitPopup';

/** One deal of a campaign with all that it gives and asks for. */
export default function Deal(props: ScreenProps) {
  const { deal, data, type = 'unregistered' } = useScreen<'Deal'>(props).defaultParam;
  const benefit = useRef<BenefitHandle>(null);
  // Stands after the hooks, since React needs them in the same order on every render; a screen
  // opened without a deal shows the empty state.
  if (!deal) {
    return (
      <KWBContainer style={appStyles.center}>
        <EmptyState />
      </KWBContainer>
    );
  }
  return (
    <KWBContainer>
      <DealDetail deal={deal}>
        <DealItem
          deal={deal}
          info={data?.info ?? {}}
          type={type}
          action="Quyền lợi"
          onPress={() => benefit.current?.show(deal)}
        />
      </DealDetail>
      <BenefitPopup ref={benefit} />
    </KWBContainer>
  );
}
