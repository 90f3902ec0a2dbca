import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import type { SeatFare } from '@/domain/fares';
import { KWBButton, KWBIcon, KWBText, KWBTouchableOpacity, KWBView } from '@/ui';
import { appStyles } from '@/ui/theme';

type Campaign = SeatFare['campaigns'][number];

interface CampaignCardProps {
  campaigns: readonly Campaign[];
  onPress: (campaign: Campaign) => void;
  /** Missing if no new campaign can be made. */
  onNew: (() => void) | undefined;
}

/** The campaigns of a trip; the fares are lowered by the first one alone. */
export const TripCampaignCard = ({ campaigns, onPress, onNew }: CampaignCardProps) => (
  <KWBView define="sheet">
    <KWBText as="label">{strings('text_campaign_available')}</KWBText>
    <View style={styles.line}>
      <KWBText as="subtext">{strings('text_campaign_name')}</KWBText>
      <KWBText as="subtext">{strings('text_campaign_status')}</KWBText>
    </View>
    {campaigns.length === 0 && <KWBText as="text">{strings('text_empty_campaign')}</KWBText>}
    {campaigns.map((campaign, index) => (
      <View key={campaign.id}>
        {index > 0 && <KWBView define="separator" style={appStyles.separator} />}
        <KWBTouchableOpacity accessibilityRole="button" style={styles.line} onPress={() => onPress(campaign)}>
          <View style={styles.name}>
            <KWBText as="text">{campaign.name}</KWBText>
            {Boolean(campaign.note) && <KWBText as="subtext">{campaign.note}</KWBText>}
          </View>
          {index === 0 && <KWBText as="subtext">{strings('text_campaign_status_active')}</KWBText>}
          <KWBIcon name="chevron-forward-outline" size={20} />
        </KWBTouchableOpacity>
      </View>
    ))}
    {onNew && (
      <KWBButton
        type="clear"
        title={strings('button_new_campaign')}
        icon={<KWBIcon name="add" size={20} />}
        containerStyle={styles.button}
        onPress={onNew}
      />
    )}
  </KWBView>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', gap: 10, paddingVertical: 10 },
  name: { flex: 1, gap: 3 },
  button: { alignSelf: 'flex-end' },
});
