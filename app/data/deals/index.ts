export { decide, type Decision } from './decide';
export { readCampaign, readDeals, type CampaignDeals } from './readCampaign';
export { readFigures } from './readFigures';
