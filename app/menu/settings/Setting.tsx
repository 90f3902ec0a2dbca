/*
 * Gives the printer settings a scrolling page; the screen holds no state of its own and leaves the
 * work to PrinterSettings.
 */
import { PrinterSettings } from '@/printing';
import { KWBContainer, KWBScrollView } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';

/** The preferences of this device. */
export default function Setting({ navigation, route }: ScreenProps) {
  useScreen<'Setting'>({ navigation, route });
  return (
    <KWBContainer>
      <KWBScrollView autoFocus={false}>
        <PrinterSettings />
      </KWBScrollView>
    </KWBContainer>
  );
}
