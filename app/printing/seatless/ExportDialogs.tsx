import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { KWBButton, KWBIcon, KWBText } from '@/ui';
import { CentredFrame } from '@/ui/dialog';
import { Overlay } from '@/ui/overlay';
import { appStyles, colors, fonts, helpers, useColors, useScheme } from '@/ui/theme';
import type { Exporting } from './exporting';

interface ConfirmProps {
  count: number;
  isSending: boolean;
  onClose: () => void;
  onExport: () => void;
}

const TITLE = 'Xác nhận xuất và in vé điện tử';

/** Asks before e-tickets are issued for good. */
export function ConfirmExport({ count, isSending, onClose, onExport }: ConfirmProps) {
  const ground = helpers('content', useScheme());
  return (
    <Overlay isModal>
      <CentredFrame title={TITLE} style={[styles.dialog, ground]} onClose={onClose}>
        <View style={styles.header}>
          <KWBText as="text" style={styles.title}>
            {TITLE}
          </KWBText>
          <KWBIcon name="close-outline" size={24} accessibilityLabel={strings('button_close')} onPress={onClose} />
        </View>
        <KWBText as="text">{`Bạn có muốn xuất và in ${count} vé điện tử vừa chọn không?`}</KWBText>
        <View style={styles.row}>
          <KWBButton title="Xuất và In vé" loading={isSending} containerStyle={styles.whole} onPress={onExport} />
          <KWBButton type="outline" title="Huỷ" disabled={isSending} containerStyle={styles.whole} onPress={onClose} />
        </View>
      </CentredFrame>
    </Overlay>
  );
}

export const countText = (label: string, count: number) => `${label}: ${count} vé`;

const Count = ({ label, count, color }: { label: string; count: number; color: string }) => (
  <KWBText define="none" style={[appStyles.text, { color }]}>
    {countText(label, count)}
  </KWBText>
);

const SUCCESS = '#52C41A';

/** How far the batch is. */
export const ExportProgress = observer(function ExportProgress({ exporting }: { exporting: Exporting }) {
  const ground = helpers('content', useScheme());
  const { hide } = useColors();
  const { step, size, progress, finished, isWithoutPapers } = exporting;
  if (step === 'none') return null;
  const part = size > 0 ? finished / size : 0;
  const isRunning = step === 'running';
  return (
    <Overlay isModal>
      <CentredFrame title="Xuất vé điện tử" style={[styles.dialog, ground]} onClose={exporting.close}>
        <KWBText define="label" style={[appStyles.text, styles.title]}>
          Xuất vé điện tử
        </KWBText>
        <View style={styles.header}>
          <KWBText as="text">{finished < size ? 'Đang xuất vé...' : 'Hoàn thành'}</KWBText>
          <KWBText as="text">{`${part * 100} %`}</KWBText>
        </View>
        <View role="progressbar" style={[styles.track, { backgroundColor: hide }]}>
          <View style={[styles.filled, { width: `${part * 100}%` }]} />
        </View>
        <View style={styles.header}>
          <Count label="Thành công" count={progress.succeeded} color={SUCCESS} />
          <Count label="Thất bại" count={progress.failed} color={colors.cherry} />
        </View>
        {isWithoutPapers && <KWBText as="text">Không xuất được vé. Vui lòng thử lại!</KWBText>}
        <View style={styles.row}>
          {!isRunning && (
            <KWBButton
              type="outline"
              title={strings('button_try_again')}
              containerStyle={styles.half}
              onPress={() => void exporting.goOn()}
            />
          )}
          <KWBButton
            title={strings('button_close')}
            disabled={isRunning}
            containerStyle={styles.half}
            onPress={exporting.close}
          />
        </View>
        {isRunning && (
          <View style={styles.row}>
            <KWBIcon name="alert-circle-outline" size={20} color={colors.orange} />
            <KWBText as="subtext" style={styles.half}>
              Vui lòng không thao tác trong quá trình xuất vé
            </KWBText>
          </View>
        )}
      </CentredFrame>
    </Overlay>
  );
});

const styles = StyleSheet.create({
  dialog: { width: '90%', maxWidth: 480, borderRadius: 8, padding: 15, gap: 15 },
  header: { ...appStyles.row, justifyContent: 'space-between', gap: 10 },
  title: { flexShrink: 1, fontFamily: fonts.bold },
  row: { ...appStyles.row, gap: 10 },
  half: { flex: 1 },
  // No narrower than its title.
  whole: { flexGrow: 1 },
  track: { height: 10, borderRadius: 6, overflow: 'hidden' },
  filled: { height: 10, borderRadius: 6, backgroundColor: colors.primaryColor },
});
