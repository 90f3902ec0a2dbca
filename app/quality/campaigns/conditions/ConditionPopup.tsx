import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { KWBButton, Sheet, useSheet } from '@/ui';
import { Conditions, type ConditionsProps } from './Conditions';

export interface ConditionHandle {
  show(judged: ConditionsProps): void;
}

/** Tells the company why it may join a campaign. */
export function ConditionPopup({ ref }: { ref?: Ref<ConditionHandle> }) {
  const sheet = useSheet();
  const [judged, setJudged] = useState<ConditionsProps>();
  useImperativeHandle(ref, () => ({
    show(next) {
      setJudged(next);
      sheet.show();
    },
  }));
  return (
    <Sheet sheet={sheet}>
      <View style={styles.content}>
        {judged && <Conditions {...judged} />}
        <KWBButton title="Đã hiểu" onPress={() => sheet.hide()} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 15, gap: 15 } });
