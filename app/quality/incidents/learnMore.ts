import { RootNavigation } from '@/core/navigation';
import { AppEnvironment } from '@/core/settings';

/** The page that tells how the score comes about and what it costs. */
export const openLearnMore = () => RootNavigation.navigate('Web', { uri: AppEnvironment.INCIDENT_SCORE_URL });
