import { strings } from '@/core/texts';
import { KWBIcon } from '@/ui';

interface EditButtonProps {
  /** What is edited. */
  title: string;
  isEditing?: boolean;
  onPress: () => void;
}

/** A pencil begins an edit, a check ends it. */
export const EditButton = ({ title, isEditing = false, onPress }: EditButtonProps) => (
  <KWBIcon
    name={isEditing ? 'checkmark' : 'pencil'}
    size={18}
    define="link"
    accessibilityLabel={`${strings(isEditing ? 'button_done' : 'action_edit')}: ${title}`}
    onPress={onPress}
  />
);
