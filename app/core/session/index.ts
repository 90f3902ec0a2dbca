export { isAdmitted } from './admission';
export { AppSession, sameCompany, sameScreen, sameSession, type AppLocation } from './appSession';
export { clearCompanyData, endSession, onCompanyCleared, onSessionCleared } from './end';
export { keyStore, lastUsername } from './keys';
export { lastSignIn, type Credential } from './lastSignIn';
export { beginSession, isTokenExpired, onTokensStored, storeTokens, type TokenReply } from './tokens';
