/*
 * Gives every review criterion its title and its picture or icon, so that the card and the score
 * sheet show the same marks.
 */
import type { TextKey } from '@/core/texts';
import type { Criterion } from '@/domain/quality';
import type { IconSet } from '@/ui';

interface Mark {
  title: TextKey;
  /** A picture of the app, or else an icon. */
  picture?: string;
  icon?: { type: IconSet; name: string };
}

/**
 * The Record type makes a new criterion fail to compile until it has an entry here. Order does not
 * matter; the screens follow `criteria`.
 */
export const marks: Readonly<Record<Criterion, Mark>> = {
  safety: { title: 'text_safety', icon: { type: 'material-community', name: 'shield-check' } },
  service_quality: { title: 'text_service_quality', icon: { type: 'material', name: 'support-agent' } },
  staff: { title: 'text_staff', picture: 'ic_person_apron' },
  information: { title: 'text_information', icon: { type: 'material-community', name: 'playlist-check' } },
  amenity: { title: 'text_amenity', picture: 'ic_chair_alt' },
  information_missing: {
    title: 'text_information_missing',
    icon: { type: 'material-community', name: 'file-document' },
  },
};
