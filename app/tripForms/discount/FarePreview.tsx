/*
 * Shows the old and new prices of stretches while a discount is being entered, and gives a stretch
 * its readable name. The amounts come from the form and the fares from the stretches; newPrice
 * joins the two for each price line.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { displayArea } from '@/data/stores';
import { KWBText } from '@/ui';
import type { Form } from '@/ui/form';
import { appStyles } from '@/ui/theme';
import { PriceLine } from '../promotion/PriceLine';
import { isLowered, newPrice, type Discount, type Stretch } from './discount';

/**
 * The ids go along with the names, so that displayArea can choose what an area is called here.
 */
export const stretchName = ({ from, to }: Pick<Stretch, 'from' | 'to'>) =>
  `${displayArea(from.id, from.name)} - ${displayArea(to.id, to.name)}`;

interface FarePreviewProps {
  form: Form<Discount>;
  stretches: readonly Stretch[];
  /** The stretches are named, even a single one. */
  isNamed?: boolean;
}

/** What passengers will pay, as soon as a discount is entered. */
export const FarePreview = observer(function FarePreview({
  form,
  stretches,
  isNamed = stretches.length > 1,
}: FarePreviewProps) {
  const discount = form.values;
  // One lowered stretch is enough to show the whole list, so those without a discount appear too.
  // A caller who wants only lowered ones has to filter before. An empty list shows nothing, as
  // some() finds no match in it.
  if (!discount.channel || !discount.kind || !stretches.some((stretch) => isLowered(discount, stretch))) return null;
  return (
    <View style={styles.preview}>
      <KWBText as="label">{strings('text_new_price')}</KWBText>
      {stretches.map((stretch) => (
        <View key={`${stretch.from.id} ${stretch.to.id}`}>
          {isNamed && (
            <KWBText as="subtext" style={styles.stretch}>
              {stretchName(stretch)}
            </KWBText>
          )}
          {stretch.prices.map((price) => (
            <PriceLine
              key={price.field}
              title={stretch.prices.length === 1 ? strings('text_all_seat') : price.group}
              before={price.original}
              now={newPrice(discount, price)}
            />
          ))}
        </View>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  preview: { gap: 8 },
  stretch: { ...appStyles.subtext, textAlign: 'center', paddingVertical: 5 },
});
