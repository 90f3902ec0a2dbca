import { OfferPage } from '@/ui/offer';
import { useScreen, type ScreenProps } from '@/ui/screen';

/** What the operator would have of the service that follows buses, and whom to call for it. */
export default function TripGps({ navigation, route }: ScreenProps) {
  useScreen({ navigation, route });
  return (
    <OfferPage
      title="text_title_trip_gps"
      picture="ic_ads_gps"
      points="text_subtitle_trip_gps"
      note="text_note_trip_gps"
      contacts="gpsContacts"
      button="button_register_now"
    />
  );
}
