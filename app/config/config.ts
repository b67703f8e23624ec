import { operator } from 'kits/session-native/operator'

/** Who runs the platform, fixed when the client is built. */
export const CONFIG: Readonly<
  Record<
    | 'helpDeskUrl'
    | 'termsUrl'
    | 'validateEmailUrl'
    | 'calendarHelpUrl'
    | 'knowledgeBaseUrl'
    | 'azureSyncHelpUrl'
    | 'googleSyncHelpUrl'
    | 'googleSignInHelpUrl'
    | 'awsToolHelpUrl'
    | 'containerToolUrl'
    | 'containerToolHelpUrl'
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
  /** How a directory is registered, and where its tenant id stands. */
  azureSyncHelpUrl: import.meta.env.VITE_AZURE_SYNC_HELP_URL || 'https://help.brevanto.example/azure-directory',
  /** How a credential file is made, and whom the synchronisation acts for. */
  googleSyncHelpUrl: import.meta.env.VITE_GOOGLE_SYNC_HELP_URL || 'https://help.brevanto.example/google-directory',
  googleSignInHelpUrl: import.meta.env.VITE_GOOGLE_SIGN_IN_HELP_URL || 'https://help.brevanto.example/google-sign-in',
  awsToolHelpUrl:
    import.meta.env.VITE_AWS_TOOL_HELP_URL ||
    'https://docs.aws.amazon.com/cli/latest/userguide/getting-started-install.html',
  containerToolUrl: import.meta.env.VITE_CONTAINER_TOOL_URL || 'https://docs.docker.com',
  containerToolHelpUrl: import.meta.env.VITE_CONTAINER_TOOL_HELP_URL || 'https://docs.docker.com/engine/install/',
  /** The sign-in plugin on the plugin server; callers append the endpoint. */
  loginPluginUrl:
    import.meta.env.VITE_LOGIN_PLUGIN_URL || 'https://plugins.brevanto.example/plugincore/index.php/plugins/login',
  /** The site where members write to the operator; without one there is `supportEmail`. */
  helpDeskUrl: import.meta.env.VITE_HELP_DESK_URL || '',
  supportEmail: operator.supportEmail,
}
