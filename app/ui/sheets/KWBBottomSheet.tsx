import type { ReactNode } from 'react';
import { Sheet } from './Sheet';

interface KWBBottomSheetProps {
  isVisible?: boolean;
  title?: string;
  onBackdropPress?: () => void;
  children?: ReactNode;
}

/** A sheet whose owner holds its state. */
export function KWBBottomSheet({ isVisible = false, title, onBackdropPress, children }: KWBBottomSheetProps) {
  return (
    <Sheet sheet={{ isVisible, hide: () => onBackdropPress?.() }} title={title}>
      {children}
    </Sheet>
  );
}
