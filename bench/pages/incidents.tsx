import { registerRootComponent } from 'expo';
import { useState } from 'react';
import { KWBReport } from '@/core/services';
import { incidentTypes } from '@/domain/quality';
import { ProblemContent } from '@/quality/incidents/ProblemContent';
import { OverlayHost } from '@/ui/overlay';
import { Phone, timed } from './phone';

/** What the tracker sends of a very bad half month. */
const records = Array.from({ length: 2000 }, (_, index) => {
  const { id, title } = incidentTypes[index % incidentTypes.length] ?? incidentTypes[0];
  return {
    'JiraIssue.issue_key': `NX-${index}`,
    'JiraIssue.incident_id_1': id,
    'JiraIssue.incident_path_1': title,
    'JiraIssue.level': 1 + (index % 5),
    'JiraIssue.route_id': String(index % 9),
    'JiraIssue.route_name': 'Sài Gòn - Đà Lạt',
    'JiraIssue.trip_date': '2026-03-01T00:00:00.000Z',
    'JiraIssue.incident_mass': 'Xe đón trễ 75 phút so với giờ trên vé, khách gọi nhà xe không nghe máy.',
    'JiraIssue.ticket_code': 'V1001, V1002',
    'JiraIssue.customer_name': 'Nguyễn Thị Bảo Châu',
    'JiraIssue.customer_phone': '0901234567',
  };
});
Object.assign(KWBReport, { getReport: async () => ({ ok: true, status: 200, data: { records } }) });

const ignore = () => undefined;
let show: (isShown: boolean) => void = ignore;

function Page() {
  const [isShown, setShown] = useState(false);
  show = setShown;
  return (
    <Phone>
      {isShown && <ProblemContent />}
      <OverlayHost />
    </Phone>
  );
}

const bench = {
  show: () => timed(() => show(true)),
  /** A touch on another type than the one shown. */
  tap: () => timed(() => document.querySelector<HTMLElement>('[role=tab][aria-selected=false]')?.click()),
  rest: () => 0,
};

export type IncidentBench = typeof bench;

Object.assign(window, { bench });
registerRootComponent(Page);
