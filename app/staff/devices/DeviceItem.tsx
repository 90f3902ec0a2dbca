import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { parseStatusOfRequest } from '@/domain/company';
import type { DeviceRecord } from '@/domain/records';
import { deviceText, mayAllow, mayBlock, requestedAt } from '@/domain/staff';
import { KWBIcon, KWBShadow, KWBText, KWBTouchableOpacity, type IconSet } from '@/ui';
import { useResting } from '@/ui/rest';
import { appStyles, fonts, useColors } from '@/ui/theme';
import { Tag } from '../Tag';

export interface DevicePresses {
  open: (device: DeviceRecord) => void;
  openAddress: (ip: string) => void;
  decide: (device: DeviceRecord, isAllowed: boolean) => void;
}

interface DeviceItemProps {
  device: DeviceRecord;
  /** The company lets in approved devices only. */
  isChecked: boolean;
  hasMark?: boolean;
  presses: DevicePresses;
}

const GREY = '#8E8E93';

const Fact = ({ type, icon, children }: { type?: IconSet; icon: string; children: ReactNode }) => (
  <View style={styles.fact}>
    <KWBIcon type={type} name={icon} size={20} color={GREY} />
    {children}
  </View>
);

/** They let somebody in, or keep them out: no touch that was meant for another card may do so. */
function Decisions({ device, decide }: Pick<DeviceItemProps, 'device'> & Pick<DevicePresses, 'decide'>) {
  const { danger, link } = useColors();
  const common = { size: 30, disabled: useResting(), containerStyle: styles.decision };
  return (
    <View style={styles.decisions}>
      {mayBlock(device) && (
        <KWBIcon
          {...common}
          name="remove-circle"
          color={danger}
          accessibilityLabel={strings('button_deny_request')}
          onPress={() => decide(device, false)}
        />
      )}
      {mayAllow(device) && (
        <KWBIcon
          {...common}
          name="checkmark-circle"
          color={link}
          accessibilityLabel={strings('button_accept_request')}
          onPress={() => decide(device, true)}
        />
      )}
    </View>
  );
}

/** A device that asked to sign in, and what can be decided on it. */
export const DeviceItem = memo(function DeviceItem({ device, isChecked, hasMark, presses }: DeviceItemProps) {
  const { background, link } = useColors();
  const mark = hasMark && parseStatusOfRequest(device.status, isChecked);
  return (
    <KWBShadow testID={`device-${device.id}`} style={[styles.card, { backgroundColor: background }]}>
      <KWBTouchableOpacity accessibilityRole="button" style={styles.body} onPress={() => presses.open(device)}>
        <KWBText as="text" numberOfLines={1} style={styles.user}>
          {device.username}
        </KWBText>
        <KWBText as="subtext">{device.productName}</KWBText>
        <View style={styles.facts}>
          <Fact icon="time-outline">
            <KWBText as="blockquote">{requestedAt(device)}</KWBText>
          </Fact>
          <Fact icon="phone-portrait-outline">
            <KWBText as="blockquote" style={styles.text}>
              {deviceText(device)}
            </KWBText>
          </Fact>
          {device.ip !== '' && (
            <Fact type="material-community" icon="ip">
              <KWBText
                accessibilityRole="link"
                style={[appStyles.blockquote, { color: link }]}
                onPress={() => presses.openAddress(device.ip)}
              >
                {device.ip}
              </KWBText>
            </Fact>
          )}
        </View>
        {mark && <Tag text={mark.text} color={mark.color} backgroundColor={mark.backgroundColor} />}
      </KWBTouchableOpacity>
      {isChecked && <Decisions device={device} decide={presses.decide} />}
    </KWBShadow>
  );
});

const styles = StyleSheet.create({
  card: { marginHorizontal: 15, marginTop: 15 },
  body: { padding: 15, gap: 6 },
  // The name leaves room for the decisions beside it.
  user: { fontFamily: fonts.medium, marginRight: 90 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 15, rowGap: 6 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 5, maxWidth: '100%' },
  text: { flexShrink: 1 },
  decisions: { position: 'absolute', top: 0, right: 0, flexDirection: 'row' },
  decision: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
