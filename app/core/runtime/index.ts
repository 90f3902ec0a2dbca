export { AppStore, type AppMode } from './appStore';
export { KWBCache, type FeatureRule, type RuntimeCache } from './cache';
export { KWBNative } from './native';
