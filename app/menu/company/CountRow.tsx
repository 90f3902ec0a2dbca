import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KWBText } from '@/ui';
import { TextField, useFormFrame, type Form } from '@/ui/form';

interface CountRowProps {
  form: Form<Record<string, string>>;
  field: string;
  /** For screen readers */
  label: string;
  unit: string;
  /** What stands around it comes into view when it is refused: the number alone would not say what it counts. */
  isFramed?: boolean;
}

const digits = (text: string) => text.replace(/\D/g, '');

/** A number of days or minutes. */
export const CountRow = observer(function CountRow({ form, field, label, unit, isFramed }: CountRowProps) {
  const { rowOf } = useFormFrame();
  const error = form.errors[field];
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <View style={styles.field}>
          <TextField
            name={field}
            header={false}
            aria-label={label}
            value={form.values[field]}
            onChangeText={(text) => form.change({ [field]: digits(text) })}
            keyboardType="number-pad"
            returnKeyType="done"
            clearable={false}
            frameRef={isFramed ? undefined : rowOf(field)}
          />
        </View>
        <KWBText as="text" style={styles.unit}>
          {unit}
        </KWBText>
      </View>
      {error && <KWBText as="error">{error}</KWBText>}
    </View>
  );
}) as <Values, Name extends keyof Values & string>(
  props: Omit<CountRowProps, 'form' | 'field'> & { form: Form<Values>; field: Name },
) => ReactNode;

const styles = StyleSheet.create({
  row: { gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  field: { width: 90 },
  unit: { flexShrink: 1 },
});
