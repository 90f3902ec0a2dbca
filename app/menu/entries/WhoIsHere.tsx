import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AppSession, keyStore } from '@/core/session';
import { strings } from '@/core/texts';
import { worksForMaker } from '@/data/control';
import { KWBAvatar, KWBCan, KWBIcon, KWBImage, KWBText, KWBTouchableOpacity } from '@/ui';
import { appStyles, useColors } from '@/ui/theme';
import { changeCompany, explainOffice, mayChangeCompany } from './actions';
import { askForViewMode } from './viewMode';

const Emergency = () => (
  <KWBCan I="change" a="ViewMode">
    <KWBImage
      source="ic_emergency"
      accessibilityLabel={strings('title_alert_change_view_mode')}
      style={styles.emergency}
      onPress={askForViewMode}
    />
  </KWBCan>
);

/** Who is signed in, for which office and company. Staff of the maker go over to another company from here. */
export const WhoIsHere = observer(function WhoIsHere({ track }: { track: (action: string) => void }) {
  const { primary } = useColors();
  const { personFullName, companyName, companyFullName, agentName, agentFullName } = AppSession.userInfo;
  const office = agentName || agentFullName;
  const company = companyName || companyFullName;
  const isStaff = worksForMaker();
  const openCompanies = () => {
    if (!mayChangeCompany()) return;
    track('click_item_company');
    void changeCompany();
  };
  return (
    <View style={appStyles.item}>
      {isStaff && (
        // Behind the rest: the buttons in front of it are none of its own.
        <KWBTouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={company}
          style={StyleSheet.absoluteFill}
          onPress={openCompanies}
        />
      )}
      <View pointerEvents="none">
        <KWBAvatar
          rounded
          size="medium"
          icon={{ name: 'person' }}
          overlayContainerStyle={{ backgroundColor: primary }}
        />
      </View>
      <View pointerEvents="box-none" style={styles.texts}>
        <View pointerEvents="none">
          <KWBText as="title">{personFullName || keyStore.get('@user_username')}</KWBText>
        </View>
        {office && (
          <KWBTouchableOpacity accessibilityRole="button" hitSlop={8} style={styles.office} onPress={explainOffice}>
            <KWBText as="subtext" define="active" style={styles.name}>
              {office}
            </KWBText>
            <KWBIcon name="swap-horizontal-outline" size={16} define="link" />
          </KWBTouchableOpacity>
        )}
        <View pointerEvents="none">
          <KWBText as="subtext">{company}</KWBText>
        </View>
      </View>
      {AppSession.systemConfig.isViewMode && <Emergency />}
      {isStaff && (
        <View pointerEvents="none">
          <KWBIcon name="chevron-forward-outline" size={20} />
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  texts: { flex: 1, marginHorizontal: 15, gap: 2 },
  office: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 5 },
  name: { flexShrink: 1 },
  emergency: { width: 40, height: 40, borderRadius: 8, backgroundColor: '#D9000B' },
});
