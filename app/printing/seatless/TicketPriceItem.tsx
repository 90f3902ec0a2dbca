import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormatUtil } from '@/core/numbers';
import type { ETicketForm } from '@/domain/company';
import { KWBIcon, KWBText, KWBTouchableOpacity, KWBView } from '@/ui';
import { appStyles, colors, fonts, useScheme } from '@/ui/theme';

/** What can be issued: a plain fare, or an e-ticket on one of the company's forms. */
export type Offer = number | ETicketForm;

const ACTUAL = -1;

const priceOf = (offer: Offer) => {
  const amount = typeof offer === 'number' ? offer : offer.fare;
  return amount === ACTUAL ? 'Giá thực tế' : `${FormatUtil.formatNumberShortCurrency(amount)}\u00a0đ`;
};

const Line = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.line}>
    <KWBText as="subtext">{label}</KWBText>
    <KWBText define="text" style={appStyles.subtext}>
      {value}
    </KWBText>
  </View>
);

function FormDetails({ form }: { form: ETicketForm }) {
  return (
    <KWBView define="divider" style={styles.details}>
      <Line label="Mã số thuế nhà xe" value={form.taxCode ?? ''} />
      <Line label="Ký hiệu" value={form.signature ?? ''} />
      <Line label="Thuế xuất" value={`${form.taxRate}%`} />
    </KWBView>
  );
}

interface TicketPriceItemProps {
  offer: Offer;
  isSelected: boolean;
  onSelect: (offer: Offer) => void;
}

/** One choice on a card. */
export const TicketPriceItem = memo(function TicketPriceItem({ offer, isSelected, onSelect }: TicketPriceItemProps) {
  const [isOpen, setOpen] = useState(false);
  const isDark = useScheme() === 'dark';
  const form = typeof offer === 'number' ? undefined : offer;
  return (
    <KWBTouchableOpacity
      define="border"
      accessibilityRole="radio"
      aria-checked={isSelected}
      accessibilityLabel={form ? `${priceOf(offer)} ${form.tripName ?? ''}` : priceOf(offer)}
      style={[styles.card, isSelected && styles.selected, isSelected && !isDark && { backgroundColor: colors.ocean }]}
      onPress={() => onSelect(offer)}
    >
      <View style={styles.row}>
        <KWBText define="label" style={[appStyles.text, styles.price, form ? styles.beside : styles.alone]}>
          {priceOf(offer)}
        </KWBText>
        {form && (
          <KWBView define="border" style={styles.form}>
            <KWBText as="text">{form.tripName}</KWBText>
            <View style={[styles.line, styles.links]}>
              <KWBText as="subtext">{form.denominator}</KWBText>
              <KWBText define="label" role="button" style={appStyles.subtext} onPress={() => setOpen(!isOpen)}>
                {isOpen ? 'Ẩn chi tiết' : 'Hiện chi tiết'}
              </KWBText>
            </View>
          </KWBView>
        )}
        <KWBIcon
          name={isSelected ? 'radio-button-on-outline' : 'ellipse-outline'}
          size={22}
          define={isSelected ? 'link' : undefined}
        />
      </View>
      {form && isOpen && <FormDetails form={form} />}
    </KWBTouchableOpacity>
  );
});

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 8, padding: 15 },
  selected: { borderColor: colors.primaryColor },
  row: { ...appStyles.row, gap: 10 },
  price: { fontFamily: fonts.bold },
  alone: { flex: 1 },
  // Room for a million, so that what stands beside the prices begins on one line.
  beside: { minWidth: 92 },
  form: { flex: 1, borderLeftWidth: 1, paddingLeft: 10, gap: 5 },
  line: { ...appStyles.row, justifyContent: 'space-between', gap: 10 },
  links: { flexWrap: 'wrap', rowGap: 2 },
  details: { marginTop: 10, paddingTop: 10, gap: 5 },
});
