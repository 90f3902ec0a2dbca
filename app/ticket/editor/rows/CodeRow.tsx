import { memo } from 'react';
import { strings } from '@/core/texts';
import { KWBTextInput } from '@/ui';
import { useView } from '../desk';
import { isShown } from '../drafts/context';
import { above, type Row } from './fields';

export const CodeRow: Row = memo(function CodeRow() {
  const { isVisible, value } = useView((view) => ({
    isVisible: isShown(view, 'codeConfig'),
    value: view.first.ticket.code,
  }));
  if (!isVisible) return null;
  return (
    <KWBTextInput
      header
      style={above.field}
      disabled
      editable={false}
      clearable={false}
      title={strings('input_code')}
      placeholder={strings('placeholder_code')}
      value={value}
    />
  );
});
