import { isInDoubt, overlayOnly, quiet, readReply, tellFailure, type CallFlags, type Reply } from '@/core/http';
import { inTurn } from '@/core/latest/inTurn';
import { KWBOpx } from '@/core/services';
import { AppSession, sameCompany } from '@/core/session';
import {
  afterStep,
  inspectionBody,
  inspectionGroupsIn,
  inspectionSteps,
  isStepDone,
  laidOver,
  type Inspection,
  type InspectionStep,
  type StoredGroup,
} from '@/domain/settings';

const companyId = () => AppSession.userInfo.companyId ?? '';

async function readGroups(flags: CallFlags): Promise<Reply<StoredGroup[]>> {
  const isCurrent = sameCompany();
  const reply = await KWBOpx.getInspectConfig({ companyId: companyId() }, flags);
  return readReply(reply, ({ data }) => {
    const inspect_data = data?.inspect_data ?? [];
    if (isCurrent()) {
      const { systemConfig } = AppSession;
      const inspectionConfig = { ...systemConfig.inspectionConfig, inspect_data };
      AppSession.systemConfig = { ...systemConfig, inspectionConfig };
    }
    return inspectionGroupsIn({ inspect_data });
  });
}

/**
 * The company's groups as they are now, with what the user has changed over them; `inspection` is asked once they are
 * there. Without an answer it stays as it is.
 */
export async function refreshed(inspection: () => Inspection, flags = quiet): Promise<Inspection> {
  const stored = await readGroups(flags);
  return stored.ok ? laidOver(stored.data, inspection()) : inspection();
}

const requests = {
  remove: ({ group }) => KWBOpx.deleteInspectConfig({ inspectId: group.id }, overlayOnly),
  change: ({ group }) => KWBOpx.putInspectConfig(inspectionBody(group, companyId()), overlayOnly),
  add: ({ group }) => KWBOpx.setInspectConfig(inspectionBody(group, companyId()), overlayOnly),
} satisfies Record<InspectionStep['kind'], (step: InspectionStep) => Promise<Reply<unknown>>>;

async function send(step: InspectionStep): Promise<Reply<unknown>> {
  const reply = await requests[step.kind](step);
  if (!isInDoubt(reply)) return reply;
  const stored = await readGroups(overlayOnly);
  return stored.ok && isStepDone(step, stored.data) ? stored : reply;
}

interface Saved {
  isSaved: boolean;
  /** The company's groups, and over them what was not sent. */
  inspection: Inspection;
}

/**
 * Saves the groups one by one, once `first` has done its part. Nothing is sent unless they can be read; the first failure
 * stops it and is told.
 */
export async function saveInspection(inspection: Inspection, first: () => Promise<boolean>): Promise<Saved> {
  const save = async (): Promise<Saved> => {
    const stored = await readGroups(overlayOnly);
    if (!stored.ok) {
      tellFailure(stored);
      return { isSaved: false, inspection };
    }
    let left = laidOver(stored.data, inspection);
    if (!(await first())) return { isSaved: false, inspection: left };
    for (const step of inspectionSteps(left)) {
      const reply = await send(step);
      if (!reply.ok) {
        tellFailure(reply);
        return { isSaved: false, inspection: await refreshed(() => left, overlayOnly) };
      }
      left = afterStep(left, step);
    }
    return { isSaved: true, inspection: await refreshed(() => left, overlayOnly) };
  };
  return (await inTurn('inspection', 'save', save)) ?? { isSaved: false, inspection };
}
