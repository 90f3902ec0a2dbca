import { apart, quiet, readReply, sendOutside, type Reply } from '@/core/http';
import { JsonUtil } from '@/core/json';
import { latest } from '@/core/latest';
import { KWBInvoice, KWBNotification, KWBOpx, type Data } from '@/core/services';
import { AppSession, keyStore, sameCompany } from '@/core/session';
import { AppEnvironment } from '@/core/settings';
import { events } from '@/data/events';
import { KWBConverter } from '@/data/records';
import { hasSettings, sameSettings } from '@/data/settings';
import { SessionStore, stopPointsIn } from '@/data/stores';
import { buildSystemConfig, formIn, readCompanyScript, type JsConfig } from '@/domain/company';

const groups = ['BOOKING_SHEET', 'CALL_CENTER', 'CGX', 'INVOICE', 'SLX', 'FORM_U', 'DATA', 'KWB_FEATURE'];

const areThere = (answers: readonly unknown[]) => !answers.includes(undefined);

/**
 * The fields of the company's booking form. A device that has none yet asks once more when the first answer names no
 * field: for half a day seats would be sold without passenger and price.
 */
async function readForm(companyId?: string): Promise<Reply<Data<unknown>>> {
  const ask = () => KWBOpx.getFormUConfig({ companyId }, quiet);
  const first = await ask();
  const isEmpty = first.ok && JsonUtil.recordsIn(first.data?.data).length === 0;
  return isEmpty && !hasSettings() ? ask() : first;
}

async function readSettings(isLatest: () => boolean): Promise<boolean> {
  const [isCurrent, isUnchanged] = [sameCompany(), sameSettings()];
  const { companyId } = AppSession.userInfo;
  const ofCompany = { company_id: companyId };
  const replies = await apart<readonly Reply<Data<unknown>>[]>(
    KWBOpx.getConfig({ companyId }, quiet),
    KWBOpx.getSystemConfig({ ...ofCompany, userId: AppSession.userId, groups }, quiet),
    readForm(companyId),
    KWBOpx.getDriverConfig({ companyId }, quiet),
    KWBOpx.getNotificationConfig({ companyId }, quiet),
    KWBOpx.getInspectConfig({ companyId }, quiet),
    KWBOpx.getSignature({ comp_id: companyId }, quiet),
    KWBInvoice.getProviderSetting({ ...ofCompany }, quiet),
    KWBOpx.getTripSerial({ comp_id: companyId, active: true }, quiet),
    KWBInvoice.getInvoiceTemplate2({ ...ofCompany }, quiet),
  );
  const isWhole = areThere(replies.data);
  // Settings in use are replaced as a whole. A device that has none yet can sell by the first three answers.
  if (!isWhole && (hasSettings() || !areThere(replies.data.slice(0, 3)))) return false;
  const reply = readReply(replies, (answers) => {
    const [account, system, form, driver, notification, inspection, signature, providers, serials, invoiceTemplates] =
      answers.map((answer) => answer?.data);
    const config = {
      ...buildSystemConfig(
        { account, system, form, driver, notification, inspection, signature, providers, serials, invoiceTemplates },
        KWBConverter.convertCallingStatus,
      ),
      // A form that hides its fields names them all the same. One that names none would sell without passenger and price.
      ...(JsonUtil.recordsIn(form).length === 0 && formIn(AppSession.systemConfig)),
    };
    // Without a form to write it on, an e-ticket that nobody has asked for would stop every sale.
    return areThere(answers.slice(6)) ? config : { ...config, autoCheckInvoice: false };
  });
  if (!reply.ok || !isCurrent() || !isLatest()) return false;
  if (!isUnchanged()) return syncConfigOpx();
  AppSession.systemConfig = reply.data;
  keyStore.set({ '@app_system_config': JSON.stringify(reply.data) });
  // Departures by route and by stretch are not the same: until they are read again, no seat may be sold.
  if (SessionStore.isStageMode !== reply.data.stageMode) void SessionStore.reload();
  events.emit('SYNC_SYSTEM_CONFIG');
  return isWhole;
}

/**
 * The company's settings, its booking form and its invoice forms. Of several runs the last one counts: an earlier one may
 * have read what was changed since.
 */
export const syncConfigOpx = (): Promise<boolean> => latest('company settings', readSettings);

/**
 * What the company's own script switches on; nothing when the file host cannot be reached. Some companies have no script,
 * and the defaults: then the host says so, or sends a page. A network's page may stand there too, so what was known stays.
 */
async function readScript(companyId: string): Promise<Partial<JsConfig> | undefined> {
  const { STATIC_FILES_URL, COMPANY_SCRIPT_FILE } = AppEnvironment;
  const folder = `${STATIC_FILES_URL}/opx/company_custom/pro/${companyId}`;
  const reply = await sendOutside({ url: `${folder}/${COMPANY_SCRIPT_FILE}?v=${Number.MAX_SAFE_INTEGER}` });
  if (reply.ok) return readCompanyScript(reply.data);
  if (reply.status === 0 || reply.status >= 500) return undefined;
  return { ...readCompanyScript(''), ...(reply.status !== 404 && AppSession.jsConfig) };
}

export async function syncJsConfigOpx(): Promise<boolean> {
  const isCurrent = sameCompany();
  const script = await readScript(AppSession.userInfo.companyId ?? '');
  if (!script || !isCurrent()) return false;
  AppSession.jsConfig = script;
  keyStore.set({ '@app_js_config': JSON.stringify(script) });
  events.emit('SYNC_JS_CONFIG');
  return true;
}

export async function syncCompanyInfo(): Promise<boolean> {
  const isCurrent = sameCompany();
  const reply = await KWBOpx.getCompanyInfo({ companyId: AppSession.userInfo.companyId }, quiet);
  // An answer without a record would show the customers that the company hides.
  const companyInfo = readReply(reply, ({ data }) => (data?.id ? KWBConverter.convertCompanyInfo(data) : undefined));
  if (!companyInfo.ok || !isCurrent()) return false;
  AppSession.companyInfo = companyInfo.data;
  keyStore.set({ '@company_info': JSON.stringify(companyInfo.data) });
  events.emit('SYNC_COMPANY_INFO');
  return true;
}

/** The company's stops, by province and as one list. They are read at every start and never stored. */
export async function syncPoint(): Promise<boolean> {
  const isCurrent = sameCompany();
  const reply = await KWBOpx.getPoint({ companyId: AppSession.userInfo.companyId }, quiet);
  const points = readReply(reply, ({ data }) => ({
    stopPoints: stopPointsIn(data),
    dataPoints: Array.isArray(data) ? (data as Record<string, unknown>[]) : [],
  }));
  if (!points.ok || !isCurrent()) return false;
  Object.assign(AppSession, points.data);
  return true;
}

async function countUnseen(isLatest: () => boolean): Promise<boolean> {
  const isCurrent = sameCompany();
  const { companyId: key, personId: target } = AppSession.userInfo;
  const reply = await KWBNotification.getUnSeenNotification({ key, target, channel: 'OPX' }, quiet);
  if (!reply.ok || !isCurrent() || !isLatest()) return false;
  events.emit('SYNC_UNSEEN_NOTIFICATION', { count: Number(reply.data.total) || 0 });
  return true;
}

/** A late answer must not bring back the number of notices that were seen meanwhile. */
export const syncUnSeenNotificationOpx = (): Promise<boolean> => latest('unseen notices', countUnseen);

/** Tells the notification centre that there is news. */
export async function syncNotificationOpx(): Promise<boolean> {
  events.emit('SYNC_NOTIFICATION');
  return true;
}
