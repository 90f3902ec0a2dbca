import { strings } from '@/core/texts';
import { KWBAction, KWBIcon } from '@/ui';

interface FoldButtonProps {
  isOpen: boolean;
  onTurn: (isOpen: boolean) => void;
}

/** Opens and closes the details beside a heading. */
export const FoldButton = ({ isOpen, onTurn }: FoldButtonProps) => (
  <KWBAction
    title={strings(isOpen ? 'text_collapse' : 'text_expand')}
    style={{ gap: 5 }}
    iconRight={<KWBIcon name={isOpen ? 'chevron-up-outline' : 'chevron-down-outline'} size={20} />}
    onPress={() => onTurn(!isOpen)}
  />
);
