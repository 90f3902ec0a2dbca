import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { KWBIcon, KWBText, KWBTextInput, KWBView } from '@/ui';
import type { Form } from '@/ui/form';
import { appStyles } from '@/ui/theme';
import { track, type Values } from './form';

const MOST = 100;

export const withinBounds = (count: number) => Math.min(Math.max(count, 1), MOST);

/** How many tickets the batch has. */
export const CountBar = observer(function CountBar({ form }: { form: Form<Values> }) {
  const { count } = form.values;
  const step = (by: number, name: string, label: string) => (
    <KWBIcon
      name={name}
      size={30}
      define="link"
      accessibilityLabel={label}
      containerStyle={withinBounds(count + by) === count + by ? undefined : styles.greyed}
      onPress={() => form.change({ count: withinBounds(count + by) })}
    />
  );
  return (
    <KWBView define="footer" style={styles.bar}>
      <KWBText as="text" style={styles.label}>
        Số lượng vé in
      </KWBText>
      {step(-1, 'remove-circle-outline', 'Bớt một vé')}
      <View style={styles.field}>
        <KWBTextInput
          aria-label="Số lượng vé in"
          clearable={false}
          keyboardType="number-pad"
          maxLength={3}
          inputStyle={styles.count}
          value={count === 0 ? '' : String(count)}
          onFocus={() => track('focus_input_number_ticket')}
          onChangeText={(text) => form.change({ count: Number(text.replace(/\D/g, '')) })}
          onBlur={() => form.change({ count: withinBounds(count) })}
        />
      </View>
      {step(1, 'add-circle-outline', 'Thêm một vé')}
    </KWBView>
  );
});

const styles = StyleSheet.create({
  bar: { ...appStyles.row, paddingHorizontal: 15, paddingVertical: 5, gap: 10 },
  label: { flex: 1 },
  field: { width: 60 },
  count: { textAlign: 'center' },
  greyed: { opacity: 0.3 },
});
