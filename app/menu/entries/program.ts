import { JsonUtil } from '@/core/json';
import { ServiceCode } from '@/core/settings';
import { roleParameters } from '@/data/control';

/** An entry of the menu that the service list describes. Its icon is drawn when all four parts are there. */
export interface ProgramEntry {
  text: string;
  /** The screen that it opens, */
  refId: string;
  /** and that screen's parameters. */
  defaultParam?: string;
  type?: string;
  name?: string;
  color?: string;
  size?: number;
  textColor?: string;
  chevron?: boolean;
  isBadge?: boolean;
}

export interface ProgramSection {
  title: string;
  items: readonly ProgramEntry[];
}

/** Without a name nobody could tell what it is, and without a screen it would lead nowhere. */
const isWhole = (entry: Partial<ProgramEntry>): entry is ProgramEntry => Boolean(entry.text && entry.refId);

/** What the maker offers above the menu's own entries, by the role of this app. */
export function readProgram(): readonly ProgramSection[] {
  return JsonUtil.recordsIn<Partial<ProgramSection>>(roleParameters(ServiceCode.APP_CONFIG_PROGRAM))
    .map(({ title = '', items }) => ({
      title,
      items: JsonUtil.recordsIn<Partial<ProgramEntry>>(items).filter(isWhole),
    }))
    .filter(({ items }) => items.length > 0);
}
