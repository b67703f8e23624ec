/*
 * Puts together the account tab of the member in `user`, choosing the parts by who is looking.
 * Administrators get their own set of actions and the groups; a member without such rights gets a
 * shorter set on their own profile. The language, role and email parts are placed for any viewer.
 * Nothing is kept here: each part gets the profile or an id and does its own work.
 */
import { InputLabel } from 'kits/form-controls/formControlsIndex'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { Translate } from '~/_translate/Translate'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { useUserAuthType } from '~/graphql/hooks/user/query/useUserAuthType'
import { SettingsTab } from '../SettingsTab'
import { Hint } from './AccountSection'
import {
  AccountRole,
  DeleteAccount,
  DisableMember,
  LanguageSettings,
  LogMemberOut,
  PasswordResetButton,
  ReactivateUser,
  ResetTutorials,
  SendPasswordRest,
  SendWelcomeEmail,
  SetMemberExternal,
  SwitchUser,
} from './actions'
import type { MemberProps } from './actions/MemberProps'
import { EmailsSettings } from './EmailsSettings'
import { GroupMembership } from './GroupMembership'

/** What administrators do with an account, their own included. */
function AdministratorActions({ user }: MemberProps) {
  // Asked for apart from the profile. Until it arrives `authType` is undefined and the password
  // button is left out, while the hint and the reset mail go by `localAuth` of the profile.
  const { data: authType } = useUserAuthType({ userId: user.id })
  return (
    <>
      <InputLabel>
        <Translate id="actions" />
      </InputLabel>
      <ReactivateUser user={user} />
      <SwitchUser userId={user.id} />
      <SetMemberExternal user={user} />
      <DisableMember user={user} />
      <ResetTutorials user={user} />
      <LogMemberOut user={user} />
      {user.email && <SendWelcomeEmail user={user} />}
      {authType === 'local' && <PasswordResetButton user={user} />}
      {user.localAuth && user.email && <SendPasswordRest user={user} />}
      {!user.localAuth && (
        <Hint>
          <Translate id="profile_not_local_msg" />
        </Hint>
      )}
    </>
  )
}

/**
 * Only drawn when viewer and member are the same, so `viewer.syncUser` speaks of the account on
 * show. A synchronised member gets no deletion.
 */
function OwnActions({ user }: MemberProps) {
  const { data: viewer } = useUser()
  return (
    <>
      <PasswordResetButton user={user} />
      <ResetTutorials user={user} />
      {!viewer?.syncUser && <DeleteAccount user={user} />}
    </>
  )
}

/** How a member signs in, is reached and what they belong to, with what can be done about it. */
export function AccountSettings({ user }: MemberProps) {
  const { data: viewer } = useUser()
  // True for app administrators as well as team ones: the tests expect the administrators' actions
  // for level `app`.
  const { isTeamAdmin: isAnyAdmin } = useGetMyUserAdminLevel()
  // Leaves administrators out, so the two sets of actions never show together. While the viewer is
  // still loading, `undefined === user.id` is false and no own actions appear.
  const isRegularMemberAndSelf = !isAnyAdmin && viewer?.id === user.id
  return (
    <SettingsTab title={<Translate id="account_settings" />}>
      {isAnyAdmin && <AdministratorActions user={user} />}
      {isRegularMemberAndSelf && <OwnActions user={user} />}
      <LanguageSettings />
      <AccountRole user={user} />
      {isAnyAdmin && <GroupMembership user={user} />}
      <ShowHideWrapper id="profile-email-settings">
        <EmailsSettings user={user} />
      </ShowHideWrapper>
    </SettingsTab>
  )
}
