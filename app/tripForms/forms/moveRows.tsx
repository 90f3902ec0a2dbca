/*
 * Two rows for moving a trip to another time: a check box naming the bus and crew that can go
 * along, and a note shown once the chosen time differs. Both compare the trip as it is now with
 * the form's values, and both draw nothing without a trip. The box writes its answer back to the
 * form; the note only reads.
 */
import { observer } from 'mobx-react-lite';
import { DateUtil } from '@/core/dates';
import { fill, strings } from '@/core/texts';
import { VehicleInfoUtil } from '@/domain/packed';
import type { TripRecord } from '@/domain/records';
import { crewOn, type Bus, type CrewRole } from '@/domain/trips';
import { KWBCheckBox } from '@/ui';
import { RichText } from '@/ui/richText';
import type { RowProps } from './rowProps';

const crewNames = (role: CrewRole, trip: TripRecord) =>
  crewOn(role, trip)
    .map(({ name }) => name)
    .filter(Boolean)
    .join(', ');

/** "51B-123.45, tài xế Nguyễn Văn An" */
function goingAlong(trip: TripRecord, vehicle: Bus | undefined): string {
  const [drivers, assistants] = [crewNames('drivers', trip), crewNames('assistants', trip)];
  // The first plate that is not empty wins: the bus in the form, then the trip's own, then the one
  // packed in vehicleInfo. Empty parts are dropped before joining, so a trip with a driver alone
  // gets no stray comma.
  return [
    vehicle?.license || trip.license || VehicleInfoUtil.getLicense(trip.vehicleInfo),
    drivers && `${strings('input_driver').toLowerCase()} ${drivers}`,
    assistants && `${strings('input_assistant').toLowerCase()} ${assistants}`,
  ]
    .filter(Boolean)
    .join(', ');
}

/** Whether bus and crew go along to the new time. */
export const MoveOptions = observer(function MoveOptions({ form, trip }: RowProps) {
  const { isVehicleOrTeamInfo, vehicle } = form.values;
  const along = trip && goingAlong(trip, vehicle);
  // Covers both a missing trip (undefined) and a trip with neither bus nor crew (''): there is
  // nothing to take along, so nothing is asked.
  if (!along) return null;
  return (
    <KWBCheckBox
      title={fill(strings('text_vehicle_or_team_info'), along)}
      checked={isVehicleOrTeamInfo}
      containerStyle={{ alignItems: 'flex-start' }}
      textStyle={{ flexShrink: 1 }}
      onPress={() => form.change({ isVehicleOrTeamInfo: !isVehicleOrTeamInfo })}
    />
  );
});

/** The passengers have to be told. */
export const MoveWarning = observer(function MoveWarning({ form, trip }: RowProps) {
  const { time } = form.values;
  if (!trip || time === trip.time) return null;
  const note = fill(strings('text_note_update_time_trip'), trip.time, DateUtil.convertLocal(trip.date), time);
  return <RichText html={note} />;
});
