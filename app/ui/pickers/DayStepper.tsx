/*
 * Draws a date with an arrow on either side and reports each step through `onStep`. It keeps no
 * date itself, so the owner must pass the new one back as `date`. Both arrows share one drawing
 * function, which takes the icon, the limit and the date arithmetic from a table.
 */
import { StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { strings } from '@/core/texts';
import { isNextDate, isPreviousDate, type DateWindow } from '@/domain/dates';
import { KWBIcon } from '../basics';
import { appStyles } from '../theme';
import { Choice } from './Choice';

export type Step = 'previous' | 'next';

interface DayStepperProps {
  date: string;
  window?: DateWindow;
  disabled?: boolean;
  /** Another way to choose a day, on the date itself. */
  onOpen?: () => void;
  onStep: (date: string, step: Step) => void;
}

const steps = {
  previous: { icon: 'chevron-back-outline', isOpen: isPreviousDate, from: DateUtil.subtract },
  next: { icon: 'chevron-forward-outline', isOpen: isNextDate, from: DateUtil.add },
};

/** The date between the ways to the day before and the day after, as far as the company opens its calendar. */
export function DayStepper({ date, window, disabled = false, onOpen, onStep }: DayStepperProps) {
  // When this comes out empty, both arrows go and the prompt to select a date takes the middle.
  const shown = DateUtil.convertLocal(date);
  const drawStep = (step: Step) => {
    const { icon, isOpen, from } = steps[step];
    // An empty view with the arrow's own style holds its place, so the date does not jump sideways
    // at the end of the window.
    if (!shown || !isOpen(date, window)) return <View style={appStyles.action} />;
    const day = from(date, 1, 'days');
    return (
      <KWBIcon
        name={icon}
        size={25}
        define="link"
        accessibilityLabel={DateUtil.convertLocal(day)}
        containerStyle={[appStyles.action, disabled && styles.locked]}
        onPress={disabled ? undefined : () => onStep(day, step)}
      />
    );
  };
  return (
    <View style={styles.stepper}>
      {drawStep('previous')}
      <Choice text={shown || strings('text_select_date')} disabled={disabled} onPress={onOpen} />
      {drawStep('next')}
    </View>
  );
}

const styles = StyleSheet.create({
  stepper: { ...appStyles.row, flexGrow: 1 },
  locked: { opacity: 0.3 },
});
