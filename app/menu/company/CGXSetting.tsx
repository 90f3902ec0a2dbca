import { observer } from 'mobx-react-lite';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { saveSettings } from '@/data/settings';
import { KWBSync } from '@/data/sync';
import { goodsBody, goodsOf, type Goods } from '@/domain/settings';
import { SwitchField, SwitchRow, type Form } from '@/ui/form';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { SettingGroup, SettingsPage } from './SettingsPage';
import { useSettings } from './useSettings';

const known = () => goodsOf(AppSession.systemConfig);

const open = () => ({
  values: known(),
  loads: [async () => ((await KWBSync.syncConfigOpx()) ? known() : undefined)],
  write: (changed: Partial<Goods>) => saveSettings('CGX', (stored) => goodsBody(stored, changed)),
  toast: 'Lưu cấu hình thành công',
});

/** Without orders there is no revenue to report; what was chosen comes back with them. */
const RevenueReport = observer(function RevenueReport({ form }: { form: Form<Goods> }) {
  const { isAllowCreateOrder, isAutomaticRevenueReport } = form.values;
  return (
    <SwitchField
      label={strings('action_automatic_revenue_report')}
      isLocked={!isAllowCreateOrder}
      isOn={isAllowCreateOrder && isAutomaticRevenueReport}
      onTurn={(isOn) => form.change({ isAutomaticRevenueReport: isOn })}
      isLast
    />
  );
});

/** What the company does with goods that travel on its buses. */
export default function CGXSetting({ navigation, route }: ScreenProps) {
  useScreen<'CGXSetting'>({ navigation, route });
  const { form, save } = useSettings(navigation, open);
  return (
    <SettingsPage form={form} onSave={() => void save()}>
      <SettingGroup>
        <SwitchRow form={form} field="isAllowCreateOrder" label={strings('action_allow_create_order')} />
        <SwitchRow form={form} field="isAllowManageShipping" label={strings('action_allow_manage_shipping')} isLast />
      </SettingGroup>
      <SettingGroup>
        <RevenueReport form={form} />
      </SettingGroup>
    </SettingsPage>
  );
}
