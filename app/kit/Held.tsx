import { useRef, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { KWBButton, KWBText, type SheetHandle } from '@/ui';
import { appStyles } from '@/ui/theme';

interface HeldProps<Value> {
  initial: Value;
  children: (value: Value, set: (value: Value) => void) => ReactNode;
}

/** Holds the value of a component whose owner has to, as every screen does. */
export function Held<Value>({ initial, children }: HeldProps<Value>) {
  const [value, setValue] = useState(initial);
  return <>{children(value, setValue)}</>;
}

interface OpenedProps<Value> {
  title: string;
  initial: Value;
  children: (ref: React.RefObject<SheetHandle | null>, value: Value, set: (value: Value) => void) => ReactNode;
}

/** A button that opens a sheet, and below it what the sheet has reported. */
export function Opened<Value>({ title, initial, children }: OpenedProps<Value>) {
  const sheet = useRef<SheetHandle>(null);
  const [value, setValue] = useState(initial);
  return (
    <View>
      <KWBButton type="outline" title={title} testID={`open-${title}`} onPress={() => sheet.current?.show()} />
      <KWBText define="subtext" style={appStyles.blockquote} testID={`value-${title}`}>
        {JSON.stringify(value)}
      </KWBText>
      {children(sheet, value, setValue)}
    </View>
  );
}
