import { observer } from 'mobx-react-lite';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { decideDevices } from '@/data/staff';
import { parseStatusOfRequest } from '@/domain/company';
import type { DeviceRecord } from '@/domain/records';
import { deviceText, mayAllow, mayBlock, requestedAt } from '@/domain/staff';
import { Bold, ButtonFooter, EmptyState, KWBContainer, KWBScrollView, KWBText } from '@/ui';
import { goBackFrom, useScreen, type ScreenProps } from '@/ui/screen';
import { appStyles, useColors } from '@/ui/theme';
import { openAddress } from './openAddress';

const track = trackerOf('screen_request_login_detail');

const Value = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.value}>
    <KWBText as="subtext">{label}</KWBText>
    {children}
  </View>
);

/** Who has decided, and how. */
const Status = observer(function Status({ device: { status, updatedUser } }: { device: DeviceRecord }) {
  const mark = parseStatusOfRequest(status, AppSession.systemConfig.checkDeviceLogin ?? false);
  return (
    <KWBText as="text">
      {mark && <KWBText style={{ color: mark.color }}>{mark.text}</KWBText>}
      {updatedUser !== '' && ` ${strings('text_by').toLowerCase()} ${updatedUser}`}
    </KWBText>
  );
});

function Decisions({ device, onDone }: { device: DeviceRecord; onDone: () => void }) {
  const { badge, danger } = useColors();
  const [deciding, setDeciding] = useState<boolean>();
  async function decide(isAllowed: boolean) {
    track(isAllowed ? 'click_button_accept_request' : 'click_button_deny_request');
    setDeciding(isAllowed);
    const isDone = await decideDevices([device], isAllowed);
    setDeciding(undefined);
    if (isDone) onDone();
  }
  const button = (isAllowed: boolean) => ({
    title: strings(isAllowed ? 'button_accept_request' : 'button_deny_request'),
    loading: deciding === isAllowed,
    disabled: deciding === !isAllowed,
    onPress: () => void decide(isAllowed),
  });
  const block = button(false);
  if (mayAllow(device)) {
    const secondary = mayBlock(device) ? { ...block, titleStyle: { color: danger } } : undefined;
    return <ButtonFooter secondary={secondary} primary={button(true)} />;
  }
  return mayBlock(device) ? <ButtonFooter primary={{ ...block, buttonStyle: { backgroundColor: badge } }} /> : null;
}

/** All that is known of a device that asked to sign in. */
export default observer(function RequestLoginDetail({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'RequestLoginDetail'>({ navigation, route });
  const { link } = useColors();
  const { account, device } = defaultParam;
  if (!device) {
    return (
      <KWBContainer>
        <EmptyState />
      </KWBContainer>
    );
  }
  return (
    <KWBContainer>
      <KWBScrollView>
        <View style={styles.content}>
          <Value label={strings('text_username')}>
            <Bold as="text">{device.username}</Bold>
            <KWBText as="heading">{account?.name}</KWBText>
          </Value>
          <Value label={strings('text_product_name')}>
            <Bold as="text">{device.productName}</Bold>
          </Value>
          <Value label={strings('text_device')}>
            <Bold as="text">{deviceText(device)}</Bold>
            {device.browser !== '' && <KWBText as="heading">{`${device.browser} ${device.browserVersion}`}</KWBText>}
          </Value>
          <Value label={strings('text_last_request_login')}>
            <Bold as="text">{requestedAt(device)}</Bold>
          </Value>
          {device.ip !== '' && (
            <Value label="IP">
              <KWBText
                accessibilityRole="link"
                style={[appStyles.text, { color: link }]}
                onPress={() => openAddress(device.ip)}
              >
                {device.ip}
              </KWBText>
            </Value>
          )}
          {device.status > 0 && (
            <Value label={strings('text_status_request')}>
              <Status device={device} />
            </Value>
          )}
        </View>
      </KWBScrollView>
      {AppSession.systemConfig.checkDeviceLogin && (
        <Decisions device={device} onDone={() => void goBackFrom(navigation)} />
      )}
    </KWBContainer>
  );
});

const styles = StyleSheet.create({
  content: { padding: 15, gap: 20 },
  value: { gap: 4 },
});
