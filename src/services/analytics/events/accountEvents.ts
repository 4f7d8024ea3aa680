import {event} from './event';

export const accountEvents = {
  // Start, sign-in and onboarding
  FIRST_OPEN: event('first_open'),
  SESSION_START: event('session_start'),
  ONBOARDING_SIGNIN: event('onboarding_signin'),
  /** `source` tells why the traveller was asked to sign in. */
  ONBOARDING_1: event<{source: string}>('onboarding_1'),
  ONBOARDING_2_WELCOME: event('onboarding_2_welcome'),
  ONBOARDING_3_USERNAME: event('onboarding_3_username'),
  ONBOARDING_4_SUCCESS: event('onboarding_4_success'),
  ONBOARDING_4_FAILED: event('onboarding_4_failed'),
  SCREEN_USERNAME_CREATE_ACCOUNT: event('onboarding_sociallogin_create_username'),
  SCREEN_USERNAME_CREATE_ACCOUNT_SUCCESS: event('onboarding_sociallogin_success'),
  SCREEN_USERNAME_CREATE_ACCOUNT_FAILED: event('onboarding_sociallogin_failed'),
  LOGIN_SCREEN: event('login_screen_auth0'),
  LOGIN_WITH_APPLE: event('onboarding_1_button_apple'),
  LOGIN_WITH_GOOGLE: event('onboarding_1_button_google'),
  LOGIN_WITH_EMAIL: event('onboarding_1_button_signin'),
  LOGIN_REGISTER: event('onboarding_1_button_create_account'),
  LOGIN_FORGOT_PASSWORD: event('onboarding_forgot_password'),
  LOGIN_FORGOT_PASSWORD_BUTTON: event('onboarding_forgot_password_button_reset'),
  LOGIN_SUCCESS: event('login_success'),
  LOGOUT_SUCCESS: event('logout_success'),
  PUSH_CONSENT_STATUS: event<{permissionStatus: 'granted' | 'denied' | 'unavailable'}>(
    'push_consent_status',
  ),

  // Account menu and settings
  ADDNEWLOCATION_MENU: event('addnewlocation'),
  MENU_BOOKINGS: event('menu_bookings'),
  MENU_ROUTES: event('menu_routes'),
  MENU_LANGUAGE: event('menu_language'),
  MENU_OFFLINE_LOCATIONS: event('menu_offline_locations'),
  MENU_HELP: event('menu_help'),
  MENU_MY_FAVORITES: event('menu_my_favorites'),
  MENU_MY_PROFILE: event('menu_my_profile'),
  MENU_SEND_FEEDBACK: event('menu_send_feedback'),
  MENU_PRESS_UPDATE_BUTTON: event<{currentAppVersion: string}>('menu_press_update_button'),
  /** Both are locale codes. */
  SELECT_OTHER_LANGUAGE: event<{fromLanguage: string; toLanguage: string}>('select_other_language'),

  // Everywhere
  WEBVIEW_OPEN_URL: event<{url: string}>('webview_open_url'),
  CUSTOM_NOTICE_SHOWN: event('custom_notice_shown'),
  CUSTOM_NOTICE_BUTTON_CLICKED: event('custom_notice_button_clicked'),
};
