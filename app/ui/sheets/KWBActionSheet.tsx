import { useImperativeHandle, useState, type Ref } from 'react';
import { FlatList, View, type ViewStyle } from 'react-native';
import type { PressAction } from '@/core/dialogs';
import { EventTracker } from '@/core/tracking';
import { KWBIcon, KWBImage, KWBText, KWBTouchableOpacity, KWBView } from '../basics';
import { press } from '../dialog/press';
import { appStyles, helpers, useScheme } from '../theme';
import { sheetHeight } from './height';
import { Sheet } from './Sheet';
import { useSheet, type SheetOptions } from './useSheet';

export interface ActionRow extends PressAction {
  title: string;
  subtitle?: string;
  type?: string;
  color?: string;
  size?: number;
  image?: string;
  /** -1 a cross, 1 a tick, anything else an empty box */
  status?: number;
  style?: ViewStyle & { textColor?: string };
  selected?: boolean;
}

export interface ActionSheetHandle {
  show(title?: string, message?: string, buttons?: ActionRow[], options?: SheetOptions): void;
  hide(callback?: () => void): void;
}

interface KWBActionSheetProps {
  ref?: Ref<ActionSheetHandle>;
  onAction?: (name: string) => (() => void) | undefined;
}

interface Content {
  title: string;
  buttons: ActionRow[];
  options: SheetOptions;
}

/** The title's row stands above the others: without it the last one lies below the edge. */
const HEADER = 48;

const SOURCE = 'kwb_action_sheet';

export function KWBActionSheet({ ref, onAction }: KWBActionSheetProps) {
  const sheet = useSheet();
  const { show, hide } = sheet;
  const [{ title, buttons, options }, setContent] = useState<Content>({
    title: '',
    buttons: [],
    options: {},
  });
  useImperativeHandle(
    ref,
    () => ({
      show(newTitle = '', _message = '', newButtons = [], newOptions = {}) {
        setContent({ title: newTitle, buttons: newButtons, options: newOptions });
        show();
      },
      hide,
    }),
    [show, hide],
  );
  return (
    <Sheet
      sheet={sheet}
      title={title}
      options={options}
      height={HEADER + sheetHeight(buttons.length)}
      hasCloseButton={options.cancelable !== false}
      onSwipe={() => EventTracker.logEvent(SOURCE, { action: 'click_button_close' })}
    >
      <FlatList
        data={buttons}
        keyExtractor={(_row, index) => String(index)}
        showsVerticalScrollIndicator={false}
        ItemSeparatorComponent={Separator}
        renderItem={({ item }) => <Row row={item} onPress={() => press(item, { source: SOURCE, hide, onAction })} />}
      />
    </Sheet>
  );
}

export const Separator = () => <KWBView define="separator" style={[appStyles.separator, { marginHorizontal: 15 }]} />;

function Leading({ type, name, color, size, image }: ActionRow) {
  const hasIcon = type && name && color && size;
  if (!hasIcon && !image) return null;
  return (
    <View style={{ minWidth: 28, alignItems: 'center' }}>
      {hasIcon ? (
        <KWBIcon type={type} name={name} color={color} size={size} />
      ) : (
        <KWBImage source={image} tintColor={color} style={{ width: 25, height: 25 }} />
      )}
    </View>
  );
}

function Status({ status, size, style }: ActionRow) {
  const name = status === -1 ? 'x' : status === 1 ? 'check' : undefined;
  return (
    <View style={[{ width: size, height: size, alignItems: 'center', justifyContent: 'center' }, style]}>
      {name && <KWBIcon type="feather" name={name} size={15} color={style?.textColor} />}
    </View>
  );
}

function Row({ row, onPress }: { row: ActionRow; onPress: () => void }) {
  const scheme = useScheme();
  const { badge, danger } = helpers('elements', scheme).colors;
  const hasIcon = Boolean(row.type && row.name && row.color && row.size);
  const hasStatus = Boolean(row.size && row.style);
  const isDestructive = row.color === badge;
  return (
    <KWBTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={row.title}
      aria-selected={row.selected}
      style={[appStyles.item, appStyles.pack, { minHeight: 54 }]}
      onPress={onPress}
    >
      <Leading {...row} />
      <View style={{ flex: 1, marginLeft: hasIcon || row.image ? 15 : 0, marginRight: hasStatus ? 15 : 0 }}>
        <KWBText define={isDestructive ? 'none' : 'text'} style={[appStyles.text, isDestructive && { color: danger }]}>
          {row.title}
        </KWBText>
        {row.subtitle && <KWBText as="subtext">{row.subtitle}</KWBText>}
      </View>
      {hasStatus && <Status {...row} />}
      {row.selected && <KWBIcon name="checkmark-circle" size={20} define="link" />}
    </KWBTouchableOpacity>
  );
}
