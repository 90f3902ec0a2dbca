import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { strings } from '@/core/texts';
import { KWBButton, KWBView } from '../basics';
import { KWBTextInput } from '../inputs';

/** Where no camera can be used the code is typed. */
export function TypedCode({ onCode }: { onCode: (text: string) => void }) {
  const [text, setText] = useState('');
  const finish = () => {
    if (text) onCode(text);
  };
  return (
    <KWBView define="content" style={styles.card}>
      <KWBTextInput
        autoFocus
        testID="typed-code"
        placeholder={strings('placeholder_code')}
        value={text}
        onChangeText={setText}
        onSubmitEditing={finish}
      />
      <KWBButton
        containerStyle={{ marginTop: 15 }}
        title={strings('button_confirm')}
        disabled={!text}
        onPress={finish}
      />
    </KWBView>
  );
}

const styles = StyleSheet.create({
  card: { width: 300, padding: 15, borderRadius: 8 },
});
