/*
 * Turns the texts of a campaign or deal into titled page sections, one for each text that is
 * filled in. A single table gives their order, and the same table answers whether there is
 * anything to show, so a new kind of document needs only one more row there.
 */
import { openLink } from '@/data/control';
import type { DealDocuments } from '@/domain/deals';
import { KWBText } from '@/ui';
import { RichText } from '@/ui/richText';
import type { Section } from '@/ui/tabs/SectionPage';
import { StyleSheet, View } from 'react-native';

const documents = [
  { field: 'benefit', title: 'Quyền lợi', heading: 'Quyền lợi khi tham gia' },
  { field: 'term_condition', title: 'Thể lệ', heading: 'Thể lệ' },
  { field: 'rule', title: 'Quy định', heading: 'Quy định' },
] as const;

/**
 * A missing field and an empty string both count as no text, just as in documentSections, so the
 * two agree on when a page would be empty.
 */
export const hasDocuments = (texts: DealDocuments) => documents.some(({ field }) => texts[field]);

/** The documents that there are, as sections of a page. Pictures open from the benefits alone. */
export const documentSections = (texts: DealDocuments, onPicture: (uri: string) => void): Section[] =>
  documents.flatMap(({ field, title, heading }) => {
    const html = texts[field];
    // flatMap dissolves the empty array, so a text that is not there leaves no empty section
    // behind.
    if (!html) return [];
    const content = (
      <View style={styles.section}>
        <KWBText as="label" accessibilityRole="header">
          {heading}
        </KWBText>
        <RichText html={html} onLink={openLink} onPicture={field === 'benefit' ? onPicture : undefined} />
      </View>
    );
    return [{ key: field, title, content }];
  });

const styles = StyleSheet.create({ section: { paddingHorizontal: 15, paddingBottom: 20, gap: 8 } });
