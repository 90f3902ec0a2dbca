import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { KWBView } from '@/ui';
import { appStyles } from '@/ui/theme';

/** The bar below what is printed. */
export const PrintFooter = ({ children }: { children: ReactNode }) => (
  <KWBView define="footer" style={[appStyles.footer, styles.footer]}>
    {children}
  </KWBView>
);

const styles = StyleSheet.create({ footer: { gap: 10 } });
