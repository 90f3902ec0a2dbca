import { Platform, Switch } from 'react-native';
import { colors, useColors } from '../theme';

export interface ToggleProps {
  /** What screen readers call it. */
  label: string;
  isOn: boolean;
  onTurn: (isOn: boolean) => void;
  isLocked?: boolean;
  /** While it is on; the app's own colour unless told otherwise. */
  color?: string;
}

/** Browsers have a colour of their own for the knob of a switch that is on. */
const knob = { thumbColor: colors.white, ...(Platform.OS === 'web' && { activeThumbColor: colors.white }) };

/** A switch in the app's colours. */
export function Toggle({ label, isOn, onTurn, isLocked = false, color }: ToggleProps) {
  const { primary, hide } = useColors();
  return (
    <Switch
      accessibilityLabel={label}
      value={isOn}
      onValueChange={onTurn}
      disabled={isLocked}
      trackColor={{ true: color ?? primary, false: hide }}
      ios_backgroundColor={hide}
      style={isLocked && { opacity: 0.5 }}
      {...knob}
    />
  );
}
