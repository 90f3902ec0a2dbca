import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { KWBButton, Sheet, type SheetOptions, type SheetState } from '@/ui';

interface InfoSheetProps {
  sheet: SheetState;
  options?: SheetOptions;
  children: ReactNode;
}

/** Explains something until the user has understood. One that cannot be cancelled is closed by its button alone. */
export function InfoSheet({ sheet, options, children }: InfoSheetProps) {
  const isCancelable = options?.cancelable !== false;
  return (
    <Sheet sheet={sheet} options={options} hasCloseButton={isCancelable} isSwipeable={isCancelable}>
      {children}
      <KWBButton title="Đã hiểu" containerStyle={styles.button} onPress={() => sheet.hide()} />
    </Sheet>
  );
}

const styles = StyleSheet.create({ button: { paddingHorizontal: 15, paddingTop: 15 } });
