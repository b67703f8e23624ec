export { AccountRole } from './AccountRole'
export {
  DeleteAccount,
  DisableMember,
  LogMemberOut,
  ReactivateUser,
  ResetTutorials,
  SendPasswordRest,
  SendWelcomeEmail,
} from './accountActions'
export { LanguageSettings } from './LanguageSettings'
export { PasswordResetButton } from './PasswordResetButton'
export { SetMemberExternal } from './SetMemberExternal'
export { SwitchUser } from './SwitchUser'
