export {
  campaignsOf,
  normalizeCampaignInfo,
  registrationOf,
  waitingCampaigns,
  type DatedCampaign,
  type Registration,
} from './campaigns';
export { gradeOf, profileOf, sharesOf, stars, type Category, type Grade, type Profile } from './profile';
export { numberIn, sumOf, type ReportRow } from './rows';
export { todoParameters, type Todo } from './todo';
