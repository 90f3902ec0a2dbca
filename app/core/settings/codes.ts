/** The `type` texts of push messages and notification records. */
export const NotificationType = {
  PAY_AT_OPERATOR: 'pay_at_operator',
  PAYMENT_SUCCESSFUL: 'payment_successful',
  VIRTUAL_ACCOUNT_MATCHING: 'virtual_account_matching',
  VIRTUAL_ACCOUNT_LACKING: 'virtual_account_lacking',
  VIRTUAL_ACCOUNT_EXCESSING: 'virtual_account_excessing',
  AUTO_CANCELLED_TICKET: 'auto_cancelled_ticket',
  CANCELLED_TICKET: 'cancelled_ticket',
  VEHICLE_MAINTENANCE: 'vehicle_maintenance',
  VEHICLE_REGISTER: 'vehicle_register',
  CUSTOMER_REVIEW: 'customer_review',
  LOGIN_REQUEST: 'login_request',
  UPDATE_TRIP_INFO: 'update_trip_info',
  NEW_FEATURES: 'new_feature',
  OPERATOR_PROBLEMS_SCORE: 'operator_problems_score',
  OTHERS: 'others',
} as const;

/**
 * These are numbers, while NotificationType holds texts, so a value that arrives as the text "100"
 * has to be converted before a strict comparison with POPUP_NOTIFICATION can match. The four
 * values differ from one another, and a new one must as well, or two names could no longer be told
 * apart by their number. With `as const` each property keeps its literal type, 98 rather than
 * number, and assigning to it is a compile error; the object is not frozen at run time.
 */
export const NotificationCategory = {
  INFORMATION: 98,
  NEW_VERSION: 99,
  /** Shown at once as the global dialog, with the server's buttons. */
  POPUP_NOTIFICATION: 100,
  EDIT_ORDER: 101,
} as const;

/** Codes of the remote service records that the app looks up. */
export const ServiceCode = {
  APP_CONFIG_BOOKING: 'app_config_booking',
  APP_CONFIG_FILTER: 'app_config_filter',
  APP_CONFIG_ENHANCE: 'app_config_enhance',
  APP_CONFIG_DETAIL: 'app_config_detail',
  APP_CONFIG_MANAGE: 'app_config_manage',
  APP_CONFIG_UPDATE: 'app_config_update',
  APP_CONFIG_SEARCH: 'app_config_search',
  APP_CONFIG_DASHBOARD: 'app_config_dashboard',
  APP_CONFIG_SUPPORT: 'app_config_support',
  APP_CONFIG_TIMER: 'app_config_timer',
  APP_CONFIG_CLASSIFIER: 'app_config_classifier',
  APP_CONFIG_INTENSIFY: 'app_config_intensify',
  APP_CONFIG_INFO: 'app_config_info',
  APP_CONFIG_UNIT: 'app_config_unit',
  APP_CONFIG_STATISTIC: 'app_config_statistic',
  APP_CONFIG_FEATURE: 'app_config_feature',
  APP_CONFIG_DATA: 'app_config_data',
  APP_CONFIG_GUIDE: 'app_config_guide',
  APP_CONFIG_ADS: 'app_config_ads',
  APP_CONFIG_SURVEY: 'app_config_survey',
  APP_CONFIG_PASSENGER: 'app_config_passenger',
  APP_CONFIG_PROGRAM: 'app_config_program',
} as const;
