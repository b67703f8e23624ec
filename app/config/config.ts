import { operator } from 'kits/session-native/operator'

/** Who runs the platform, fixed when the client is built. */
export const CONFIG: Readonly<
  Record<
    | 'helpDeskUrl'
    | 'termsUrl'
    | 'validateEmailUrl'
    | 'calendarHelpUrl'
    | 'knowledgeBaseUrl'
    | 'loginPluginUrl'
    | 'supportEmail',
    string
  >
> = {
  termsUrl: import.meta.env.VITE_TERMS_URL || 'https://www.brevanto.example/terms',
  /** The help article on confirming an email address. */
  validateEmailUrl: import.meta.env.VITE_VALIDATE_EMAIL_URL || 'https://help.brevanto.example/confirm-email-address',
  /** Tells how an outside calendar takes in another one by its address. */
  calendarHelpUrl: import.meta.env.VITE_CALENDAR_HELP_URL || 'https://support.google.com/calendar/answer/37100',
  /** The help article on addresses to which nothing is sent any more. */
  knowledgeBaseUrl: import.meta.env.VITE_KNOWLEDGE_BASE_URL || 'https://help.brevanto.example/suppressed-addresses',
  /** The sign-in plugin on the plugin server; callers append the endpoint. */
  loginPluginUrl:
    import.meta.env.VITE_LOGIN_PLUGIN_URL || 'https://plugins.brevanto.example/plugincore/index.php/plugins/login',
  /** The site where members write to the operator; without one there is `supportEmail`. */
  helpDeskUrl: import.meta.env.VITE_HELP_DESK_URL || '',
  supportEmail: operator.supportEmail,
}
