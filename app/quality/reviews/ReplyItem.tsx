/*
 * Shows one answer of the company: a line with author and time, a menu of two choices, and the
 * text, cut at 128 until opened. The item changes nothing itself; it closes its menu and hands the
 * choice to the caller, who edits or deletes.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { strings, type TextKey } from '@/core/texts';
import type { ReviewReply } from '@/domain/quality';
import { KWBIcon, KWBText, KWBTextMore, KWBTooltip, KWBTouchableOpacity, type TooltipHandle } from '@/ui';
import { appStyles, useColors } from '@/ui/theme';

interface ReplyItemProps {
  reply: ReviewReply;
  onChange: () => void;
  onDelete: () => void;
}

/**
 * The title is a text key, not a finished text; Choice looks it up and also compares it to find
 * the colour.
 */
interface ChoiceProps {
  icon: string;
  title: TextKey;
  onPress: () => void;
}

function Choice({ icon, title, onPress }: ChoiceProps) {
  const { danger, grey0 } = useColors();
  // Deleting is told apart by its key, so another destructive choice would need its own case here.
  const color = title === 'button_delete' ? danger : grey0;
  return (
    <KWBTouchableOpacity accessibilityRole="button" style={styles.choice} onPress={onPress}>
      <KWBIcon type="material-community" name={icon} size={20} color={color} />
      <KWBText allowFontScaling={false} style={[appStyles.heading, { color }]}>
        {strings(title)}
      </KWBText>
    </KWBTouchableOpacity>
  );
}

/** What the company answered, with the ways to change it. */
export function ReplyItem({ reply, onChange, onDelete }: ReplyItemProps) {
  // The handle lets a choice close the menu from inside, since a touch on it does not go through
  // the tooltip's own button.
  const menu = useRef<TooltipHandle>(null);
  const { background, divider } = useColors();
  const { author, time, date } = reply;
  // Wraps an action into a press handler. The toggle closes the menu because a choice can only be
  // touched while it is open, and it comes first so that the menu is told to close before the
  // caller starts to edit or delete.
  const choose = (act: () => void) => () => {
    menu.current?.toggleTooltip();
    act();
  };
  return (
    <View>
      <View style={styles.head}>
        <KWBText as="subtext" style={styles.author}>
          {[author, strings('text_updated_review').toLowerCase(), time, DateUtil.convertLocal(date)].join(' ')}
        </KWBText>
        <KWBTooltip
          ref={menu}
          width={150}
          height={96}
          withOverlay={false}
          withPointer={false}
          backgroundColor={background}
          containerStyle={[appStyles.shadow, { borderWidth: 1, borderColor: divider }]}
          accessibilityLabel={`${strings('button_edit')}, ${strings('button_delete')}`}
          popover={
            <>
              <Choice icon="pencil" title="button_edit" onPress={choose(onChange)} />
              <Choice icon="trash-can" title="button_delete" onPress={choose(onDelete)} />
            </>
          }
        >
          <View style={appStyles.action}>
            <KWBIcon type="material-community" name="dots-vertical" />
          </View>
        </KWBTooltip>
      </View>
      <KWBTextMore text={reply.content} max={128} />
    </View>
  );
}

/**
 * Two choices of at least 44 take 88 of the menu's height of 96, so a third would need a taller
 * menu. The author line takes the free width and keeps the menu button at the end.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center' },
  author: { flex: 1 },
  choice: { ...appStyles.row, minHeight: 44, gap: 10, paddingHorizontal: 12, alignSelf: 'stretch' },
});
