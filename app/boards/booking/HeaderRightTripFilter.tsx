/*
 * Shows two icons for the header of the trip picker: one switches the view between grid and list,
 * the other asks the parent to open the filter. Both icon and badge follow the observable `view`,
 * so the parent does not have to set the header again when it changes.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { strings } from '@/core/texts';
import { KWBBadge, KWBIcon } from '@/ui';
import { appStyles } from '@/ui/theme';
import type { PickerView } from './view';

interface HeaderRightTripFilterProps {
  view: PickerView;
  tintColor?: string;
  onFilter: () => void;
}

/** Cards or lines, and which trips are shown. */
export const HeaderRightTripFilter = observer(function HeaderRightTripFilter(props: HeaderRightTripFilterProps) {
  const { view, tintColor, onFilter } = props;
  // A field that is not set counts as no choice. Two times and one status give a badge of 3; at 0
  // there is none.
  const { times = [], statuses = [], templates = [] } = view.filter;
  const count = times.length + statuses.length + templates.length;
  // The icon shows the view a tap leads to, not the present one.
  const isGrid = view.type === 'grid';
  return (
    <View style={appStyles.row}>
      <KWBIcon
        name={isGrid ? 'list-outline' : 'apps-outline'}
        size={22}
        color={tintColor}
        hitSlop={4}
        accessibilityLabel={strings('text_view_mode')}
        containerStyle={appStyles.action}
        onPress={view.changeType}
      />
      <View>
        <KWBIcon
          name="funnel"
          size={20}
          color={tintColor}
          hitSlop={4}
          accessibilityLabel={strings('screen_trip_filter')}
          containerStyle={appStyles.action}
          onPress={onFilter}
        />
        {count > 0 && (
          <View pointerEvents="none" style={{ position: 'absolute', top: 0, right: 4 }}>
            <KWBBadge status="error" value={count} textProps={{ allowFontScaling: false }} />
          </View>
        )}
      </View>
    </View>
  );
});
