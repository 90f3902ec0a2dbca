import { OfferPage } from '@/ui/offer';
import { useScreen, type ScreenProps } from '@/ui/screen';

/** What a passenger app of its own brand would bring the operator, and whom to call for it. */
export default function PassengerInfo({ navigation, route }: ScreenProps) {
  useScreen({ navigation, route });
  return (
    <OfferPage
      title="text_title_passenger"
      picture="ic_ads_app"
      points="text_subtitle_passenger"
      note="text_note_passenger"
      contacts="appContacts"
      button="button_contact_now"
    />
  );
}
