import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { SequenceStore } from '@/data/stores';
import { KWBChip } from '@/ui';
import { HeaderButton } from '@/ui/screen';

interface OnlineSearchChipProps {
  onClear: () => void;
  onSearch: () => void;
}

/** Opens the search from the header, and shows for whom it looks. */
export const OnlineSearchChip = observer(function OnlineSearchChip({ onClear, onSearch }: OnlineSearchChipProps) {
  const { keyword } = SequenceStore.query;
  if (keyword) {
    // The search would not open with a code.
    const change = keyword.kind === 'code' ? onClear : onSearch;
    return (
      <View style={styles.chip}>
        <KWBChip title={keyword.text} onPress={change} onRemove={onClear} />
      </View>
    );
  }
  return <HeaderButton name="search" label={strings('button_search')} onPress={onSearch} />;
});

const styles = StyleSheet.create({ chip: { marginRight: 10, maxWidth: 220 } });
