/*
 * Lets the user choose and order the groups shown to drivers, in two lists: shown groups can be
 * dragged, hidden ones only ticked. The order is kept in local state that starts from the screen's
 * parameter. Ticking and dropping both end in change, which updates that state and sends the full
 * list back through a callback, so there is no save button here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RootNavigation } from '@/core/navigation';
import { putInOrder, orderOf, turnGroup, type DisplayOrderItem, type GroupOrder } from '@/domain/settings';
import { KWBCheckBox, KWBContainer, KWBIcon, KWBScrollView } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { SettingGroup } from '../SettingsPage';
import { DragRows } from './DragRows';

interface GroupRowProps {
  group: DisplayOrderItem;
  isShown: boolean;
  /**
   * Left out while the row is held, so that letting go after a drag does not also untick the
   * group.
   */
  onTurn?: () => void;
}

const GroupRow = ({ group, isShown, onTurn }: GroupRowProps) => (
  <View style={styles.row}>
    <KWBCheckBox title={group.text} checked={isShown} onPress={onTurn} containerStyle={styles.name} />
    {isShown && <KWBIcon type="material" name="drag-indicator" size={24} />}
  </View>
);

/** Which groups of the passenger list drivers see, and in which order. Each change goes to the form that opened this. */
export default function EirSetting({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'EirSetting'>({ navigation, route });
  // The parameter is read for the first drawing only. From then on this state leads, and a missing
  // rule starts as an empty list.
  const [order, setOrder] = useState(() => orderOf(defaultParam.displayOrderRule ?? []));
  const { shown, hidden } = order;
  function change(next: GroupOrder) {
    setOrder(next);
    // Hidden groups are sent too, after the shown ones, so the form keeps them: with A and C shown
    // and B hidden it gets A, C, B.
    RootNavigation.callback('onUpdateEirDisplay', [...next.shown, ...next.hidden]);
  }
  return (
    <KWBContainer>
      <KWBScrollView autoFocus={false}>
        <View style={styles.page}>
          {shown.length > 0 && (
            <SettingGroup>
              <DragRows items={shown} onDrop={(ids) => change(putInOrder(order, ids))}>
                {(group, isHeld) => (
                  <GroupRow group={group} isShown onTurn={isHeld ? undefined : () => change(turnGroup(order, group))} />
                )}
              </DragRows>
            </SettingGroup>
          )}
          {hidden.length > 0 && (
            <SettingGroup>
              {hidden.map((group) => (
                <GroupRow
                  key={group.index}
                  group={group}
                  isShown={false}
                  onTurn={() => change(turnGroup(order, group))}
                />
              ))}
            </SettingGroup>
          )}
        </View>
      </KWBScrollView>
    </KWBContainer>
  );
}

/**
 * The height of 56 matches the row height in DragRows, which places rows by multiples of it, the
 * third at 112. A different height here would make the rows there overlap or be cut short of their
 * place.
 */
const styles = StyleSheet.create({
  page: { padding: 15, gap: 15 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingHorizontal: 15 },
  name: { flex: 1, minHeight: 56 },
});
