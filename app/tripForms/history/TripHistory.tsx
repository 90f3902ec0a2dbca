/*
 * Shows the history of the trip that is selected in the store. The component passes a reader for
 * the trip's id, a table of rows and a version string to HistoryList. Each row turns an entry into
 * text, either from its packed info fields or from its action.
 */
import { observer } from 'mobx-react-lite';
import { quiet, readReply } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { remoteText, strings, type TextKey } from '@/core/texts';
import { KWBConverter } from '@/data/records';
import { TripStore } from '@/data/stores';
import { SeatTemplateInfoUtil } from '@/domain/packed';
import type { TripHistoryEntry, TripRecord } from '@/domain/records';
import { parseStatus, TeamInfoUtil } from '@/domain/trips';
import { EmptyState } from '@/ui';
import { HistoryList, type HistoryRow } from '@/ui/history';

/**
 * Makes a row for a single info field. Without a show function the value appears as it stands.
 */
const textRow = (label: TextKey, field: string, show = (value: string) => value): HistoryRow<TripHistoryEntry> => ({
  label,
  fields: [field],
  // An absent field becomes '' before it is shown, so the unpacking functions get a string and the
  // word "undefined" cannot appear.
  read: (info) => show(String(info[field] ?? '')),
});

/**
 * Where parseStatus finds no status, its empty result is passed on and no text is looked up.
 */
const statusText = (info: TripHistoryEntry['info']) => {
  const key = parseStatus(info);
  return key && strings(key);
};

/**
 * Driver and assistant are two readings of the same TeamInfo field, and the situation is drawn
 * from two fields together.
 */
export const tripRows: readonly HistoryRow<TripHistoryEntry>[] = [
  { label: 'text_action', read: (_info, { action }) => remoteText(`action_${action.toLowerCase()}`) },
  textRow('text_note', 'Note'),
  { label: 'text_situation', fields: ['StatusInfo', 'ClosedStatus'], read: statusText },
  textRow('text_seat_template', 'SeatTemplateInfo', SeatTemplateInfoUtil.getName),
  textRow('text_driver', 'TeamInfo', (team) => TeamInfoUtil.getNameDrivers(team).join(', ')),
  textRow('text_assistant', 'TeamInfo', (team) => TeamInfoUtil.getNameAssistants(team).join(', ')),
];

/**
 * A reply without a history becomes an empty list, so the caller need not tell the two apart.
 */
const readHistory = async (id: string) =>
  readReply(
    await KWBOpx.getTripHistory({ id }, quiet),
    ({ data }) => KWBConverter.convertTripHistory(data?.history) ?? [],
  );

/** Whatever a write may have changed; seats that are sold belong to other histories. */
const versionOf = ({ closeStatus, infoStatus, note, templateInfo, vehicleInfo, teamInfo, description }: TripRecord) =>
  [closeStatus, infoStatus, note, templateInfo, vehicleInfo, teamInfo, description].join();

/** Who changed what on the trip. A planned one has no record yet, and so nobody did. */
export default observer(function TripHistory() {
  const { target } = TripStore;
  if (!target || target.isVirtual) return <EmptyState picture="ic_empty_history" />;
  const { id } = target;
  // The id is taken out first, so the reader keeps asking for this trip even if the store's target
  // changes meanwhile. The version differs as soon as one of the joined fields does.
  return <HistoryList subject={id} read={() => readHistory(id)} rows={tripRows} version={versionOf(target)} />;
});
