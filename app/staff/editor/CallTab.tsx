import { observer } from 'mobx-react-lite';
import { strings } from '@/core/texts';
import { ShowPasswords } from '@/ui/form';
import { choices } from './choices';
import { Chosen, track, Typed, type EditorProps } from './rows';

/** How somebody answers the calls of the call centre. */
export const CallTab = observer(function CallTab(common: EditorProps) {
  return (
    <>
      <Chosen
        {...common}
        field="provider"
        name="callCenter"
        list={choices.provider}
        title={strings('input_operate')}
        placeholder={strings('placeholder_operate')}
      />
      <Typed
        {...common}
        field="providerName"
        name="cct_center_name"
        next="callAgentId"
        title={strings('input_name_operate')}
        placeholder={strings('placeholder_name_operate')}
        maxLength={128}
      />
      <Typed
        {...common}
        field="callAgentId"
        name="cct_agent_id"
        next="callPassword"
        title={strings('input_agent_id')}
        placeholder={strings('placeholder_agent_id')}
        autoCapitalize="none"
        maxLength={128}
      />
      <Typed
        {...common}
        isSecret
        field="callPassword"
        name="cct_password"
        next="callExtension"
        title={strings('input_password_agent_id')}
        placeholder={strings('placeholder_password_agent_id')}
      />
      {common.editor.mode !== 'view' && (
        <ShowPasswords
          form={common.editor.form}
          fields={['callPassword']}
          onToggle={(isShown) => track('click_button_show_hide_password', isShown)}
        />
      )}
      <Typed
        {...common}
        field="callExtension"
        name="cct_extention"
        title={strings('input_extension')}
        placeholder={strings('placeholder_extension')}
        maxLength={64}
      />
    </>
  );
});
