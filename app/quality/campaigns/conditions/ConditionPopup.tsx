/*
 * Keeps a sheet whose content comes with the call that opens it. The parent holds a ref and calls
 * `show`, which stores the conditions and sheet options in state and then opens the sheet.
 */
import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSheet, type SheetOptions } from '@/ui';
import { InfoSheet } from '../InfoSheet';
import { Conditions, type ConditionsProps } from './Conditions';

type Content = ConditionsProps & { options?: SheetOptions };

export interface ConditionHandle {
  show(content: Content): void;
}

/** Tells the company why it may join a campaign. */
export function ConditionPopup({ ref }: { ref?: Ref<ConditionHandle> }) {
  const sheet = useSheet();
  // Undefined until the first `show`, so nothing is drawn before; closing does not clear it.
  const [content, setContent] = useState<Content>();
  useImperativeHandle(ref, () => ({
    show(next) {
      setContent(next);
      sheet.show();
    },
  }));
  return (
    <InfoSheet sheet={sheet} options={content?.options}>
      <View style={styles.content}>{content && <Conditions {...content} />}</View>
    </InfoSheet>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 15, gap: 15 } });
