/*
 * Draws the card of one person in the staff list, with a name that opens them and an icon that
 * offers actions. The outer component defers the person and the inner one draws. Both are
 * memoized, and the inner memo is what makes deferring pay: in the urgent pass it still gets the
 * old person and is skipped, and the new one is drawn afterwards.
 */
import { memo, useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { shorten } from '@/core/text';
import { strings } from '@/core/texts';
import type { EmployeeRecord } from '@/domain/records';
import { isLocked } from '@/domain/staff';
import { KWBIcon, KWBShadow, KWBText } from '@/ui';
import { appStyles, fonts, useColors } from '@/ui/theme';
import { rolesText, scopeText, typeLabel, type OfficeNames } from './looks';
import { WorkingMark } from './WorkingMark';

export interface StaffPresses {
  /**
   * Offered only if the card is openable, whereas the icon for the actions can be pressed either
   * way.
   */
  open: (person: EmployeeRecord) => void;
  showActions: (person: EmployeeRecord) => void;
}

interface EmployeeItemProps {
  person: EmployeeRecord;
  offices: OfficeNames;
  /** The user may look at people. */
  isOpenable: boolean;
  /**
   * Compared by identity, like the map of offices. A parent that makes either anew at each drawing
   * has all its cards drawn again at once.
   */
  presses: StaffPresses;
}

/**
 * Two texts at the ends of a row; the right one goes to a line below when there is no room for
 * both.
 */
const Line = ({ left, right }: { left: string; right: string }) => (
  <View style={[styles.line, styles.whole]}>
    <KWBText as="heading" style={styles.text}>
      {left}
    </KWBText>
    <KWBText as="subtext" style={styles.text}>
      {right}
    </KWBText>
  </View>
);

const Content = memo(function Content({ person, offices, isOpenable, presses }: EmployeeItemProps) {
  const { background, link } = useColors();
  // The account is read without a check, so a person without one still needs an account object,
  // with an empty username.
  const { fullName, agentId, account, isWorking } = person;
  return (
    <KWBShadow testID={`person-${person.id}`} style={[styles.card, { backgroundColor: background }]}>
      <View style={styles.lines}>
        {/* Both tell people apart, and a Vietnamese name ends with what somebody is called by. */}
        <View style={[styles.line, styles.whole]}>
          <KWBText
            accessibilityRole="button"
            disabled={!isOpenable}
            suppressHighlighting
            style={[appStyles.text, styles.text, styles.name, { color: link }]}
            onPress={isOpenable ? () => presses.open(person) : undefined}
          >
            {fullName}
          </KWBText>
          <KWBText define={isLocked(person) ? 'subtext' : 'text'} style={[appStyles.text, styles.text]}>
            {account.username}
          </KWBText>
        </View>
        <Line left={typeLabel(person)} right={shorten(rolesText(person), 17)} />
        <Line left={shorten(offices.get(agentId) ?? '', 22)} right={scopeText(person, offices)} />
        <WorkingMark isWorking={isWorking} />
      </View>
      <KWBIcon
        name="ellipsis-vertical"
        size={20}
        accessibilityLabel={`${strings('text_action')} ${fullName}`}
        containerStyle={styles.menu}
        onPress={() => presses.showActions(person)}
      />
    </KWBShadow>
  );
});

/**
 * Somebody of the staff. A letter in the search brings others to all cards in sight: these are drawn one by one, and the
 * next letter does not wait for them.
 */
export const EmployeeItem = memo(function EmployeeItem({ person, ...rest }: EmployeeItemProps) {
  // The presses get the deferred person too, so a tap acts on whoever the card shows at that
  // moment.
  return <Content person={useDeferredValue(person)} {...rest} />;
});

/**
 * Where line and whole are used together, the gap of 10 remains between columns, while the rowGap
 * of 2 replaces it between wrapped lines.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', marginHorizontal: 15, marginTop: 15, paddingLeft: 15 },
  lines: { flex: 1, gap: 8, paddingVertical: 15 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 10, minHeight: 18 },
  whole: { flexWrap: 'wrap', columnGap: 10, rowGap: 2 },
  text: { flexShrink: 1 },
  name: { fontFamily: fonts.medium },
  menu: { width: 44, height: 50, alignItems: 'center', justifyContent: 'center' },
});
