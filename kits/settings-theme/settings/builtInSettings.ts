/*
 * Builds a settings document from constants alone, so that the sign-in screens have a colour, a
 * logo and texts before a tenant's server can be asked. `fetchDocument` returns it in place of a
 * request when `needsBuiltInSettings` holds, and `toSettings` then treats it like a server's
 * answer. The app settings depend on the bundle id of the phone's build, while the texts are the
 * same for every edition.
 */
import { isGenericAppBuild } from 'kits/session-native/mainDomain'
import { nativeShell } from 'kits/session-native/nativeShell'
import { operator } from 'kits/session-native/operator'
import type { AppSettings } from './types'

/**
 * Taken from the logos, so the two can't drift apart: a logo added to `operator` without an entry
 * in the record below fails the type check.
 */
type BundleId = keyof typeof operator.logos

/** What the phone builds for any tenant look like until the member's tenant is known. */
export const whiteLabelAppSettings: Record<BundleId, Partial<AppSettings>> = {
  'com.brevanto.all': {
    theme_color_a: '#23489B',
    app_name: 'Brevanto',
    app_logo: operator.logos['com.brevanto.all'],
    hide_password_field: 1,
    password_reset_override: '',
  },
  'com.halvaneos.hvall': {
    theme_color_a: '#970814',
    app_name: 'Halvane OS',
    app_logo: operator.logos['com.halvaneos.hvall'],
    hide_password_field: 1,
    password_reset_override: '',
    about_us: `
      <h3><strong>One place for everyone at work</strong></h3>
      <p>Halvane OS brings the people of an organisation together, at a desk or on the move.</p>
      <h3><strong>What you can do with it</strong></h3>
      <ul>
        <li>Read the news that concerns you</li>
        <li>Talk with colleagues in rooms and in private</li>
        <li>Find people, files and events</li>
      </ul>
      <p>Sign in with the account of your organisation to begin.</p>`,
  },
  'com.vexlo.larkmoor2': {
    theme_color_a: '#000000',
    app_name: '@larkmoor',
    app_logo: operator.logos['com.vexlo.larkmoor2'],
    hide_password_field: 1,
    password_reset_override: '',
  },
}

/** The texts of the sign-in screens before any tenant is known. */
export const defaultLoginLanguageMap: Record<string, string> = {
  submit: 'Submit',
  log_in: 'Log In',
  login_no_access: 'Forgot Password?',
  login_msg_email_or_usr: 'Email or Username',
  back_arrows: '<< Back',
  email: 'Email',
  login_password: 'Password',
  login_confirm_password: 'Confirm your password',
  login_send_pw_reset: 'Send Password Reset',
  agree_terms: 'I agree to the ',
  join_now: 'Join Now',
  name: 'Name',
  how_can_we_help: 'How can we help?',
  about_us: 'About Us',
  get_access: 'Get Access',
  return_to_login: '<< Return',
  enter_valid_username: 'Please enter a valid username/email and password',
  find_my_app: 'Find My App',
  contact_you_shortly: 'Thank you! We will be in contact shortly.',
  find_app_no_apps: `Sorry, we could not find your app. Please try again or contact ${operator.supportEmail}`,
  about_us_blurb: `<p>We connect the people of an organisation: news, conversations, files and events in one place. Questions? Call us at <a href="tel:${operator.supportPhone.replace(/[^+\d]/g, '')}">${operator.supportPhone}</a>.</p>`,
  offline_message: 'Sorry an internet connection is required to use this application.',
  enter_password: 'Please enter a password to login.',
  login_error_remote_password_reset:
    'We are unable to reset your password. Your account is managed by IT, please contact IT for assistance.',
  enter_email_reset: "Please enter your email address and we'll email you details to reset your password.",
  waiting: 'Waiting...',
  find_app_list_label: 'Select your main Brevanto URL',
  find_app_empty_list: 'No apps found for this user or email',
  login_header: 'Wendrel Staff',
  employee_id_or_email: 'Employee ID or email',
  login_as_guest: 'Login as Guest',
  join: 'Join',
}

/** Stands in for a server's answer while no tenant is known. */
export function builtInDocument() {
  const { build } = nativeShell()
  // Without a `build`, or where `isGenericAppBuild()` is false, the edition is `com.brevanto.all`.
  // The cast checks nothing at run time: the bundle id of a generic build must be a key of the
  // record above, or `app_settings` would be undefined.
  const edition = build && isGenericAppBuild() ? (build.bundleId as BundleId) : 'com.brevanto.all'
  // There are no `user_settings` here, so `toSettings` counts zero keys and sets
  // `isAuthenticatedVersion` to false. Both objects are the module's own, not copies: `load` hands
  // `app_settings` on through `legacyGlobal()`, and a write to it there would show in later calls.
  return { app_settings: whiteLabelAppSettings[edition], language_map: defaultLoginLanguageMap }
}
