import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { KWBRadio } from '@/ui';
import { papers, type Paper } from '@/ui/printer';

interface PaperChoiceProps {
  paper: Paper | undefined;
  onChosen: (paper: Paper) => void;
  style?: StyleProp<ViewStyle>;
}

export const PaperChoice = ({ paper, onChosen, style }: PaperChoiceProps) => (
  <View role="radiogroup" style={[styles.papers, style]}>
    {papers.map((one) => (
      <KWBRadio key={one.id} title={one.text} checked={one.id === paper?.id} onPress={() => onChosen(one)} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  papers: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10, rowGap: 5, flexShrink: 1 },
});
