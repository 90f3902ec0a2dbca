export { areRulesKnown, hasSettings, sameSettings } from './changes';
export { readSettings, saveSettings, type SettingGroup } from './groups';
export { refreshed, saveInspection } from './inspection';
export { saveReminders } from './reminders';
