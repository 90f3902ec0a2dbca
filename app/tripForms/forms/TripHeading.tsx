import { KWBText } from '@/ui';
import { fonts } from '@/ui/theme';

/** Names the trip that a form is about, part by part. */
export const TripHeading = ({ parts }: { parts: readonly string[] }) => (
  <KWBText as="text" style={{ fontFamily: fonts.medium }}>
    {parts.filter(Boolean).join(' • ')}
  </KWBText>
);
