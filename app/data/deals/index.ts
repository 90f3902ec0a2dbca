export { decide, type Decision, type DecisionOutcome } from './decide';
export { readCampaign, readDeals, type CampaignDeals } from './readCampaign';
export { readFigures } from './readFigures';
