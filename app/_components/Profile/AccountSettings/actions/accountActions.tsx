import { faEnvelope } from '@fortawesome/free-solid-svg-icons/faEnvelope'
import { faGraduationCap } from '@fortawesome/free-solid-svg-icons/faGraduationCap'
import { faKey } from '@fortawesome/free-solid-svg-icons/faKey'
import { faRightFromBracket } from '@fortawesome/free-solid-svg-icons/faRightFromBracket'
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { faUserCheck } from '@fortawesome/free-solid-svg-icons/faUserCheck'
import { faUserSlash } from '@fortawesome/free-solid-svg-icons/faUserSlash'
import { Icon } from 'kits/icons/iconIndex'
import { useHistory } from 'kits/router/AppRouter'
import { leaveUnasked } from 'kits/router/LeaveGate'
import { styled } from 'kits/settings-theme/themeIndex'
import { plainPath } from '~/_helpers/location/plainPath'
import { Translate } from '~/_translate/Translate'
import { useDeleteUser } from '~/graphql/hooks/user/mutations/useDeleteUser'
import { useDisableUser } from '~/graphql/hooks/user/mutations/useDisableUser'
import { useLogUserOutOfAllDevices } from '~/graphql/hooks/user/mutations/useLogUserOutOfAllDevices'
import { useReactivateUser } from '~/graphql/hooks/user/mutations/useReactivateUser'
import { useResetClientTutorials } from '~/graphql/hooks/user/mutations/useResetClientTutorials'
import { useSendPasswordResetEmail } from '~/graphql/hooks/user/mutations/useSendPasswordResetEmail'
import { useSendWelcomeEmail } from '~/graphql/hooks/user/mutations/useSendWelcomeEmail'
import { routes } from '~/navigation/routes'
import { useSplitPaneOperations } from '~/navigation/SplitPane'
import { AccountAction } from './AccountAction'
import type { MemberProps } from './MemberProps'

const confirm = <Translate id="confirm" />

export function ReactivateUser({ user }: MemberProps) {
  const { reactivateUser } = useReactivateUser()
  if (!user.disabled) return null
  return (
    <AccountAction
      label="reactivate_user"
      icon={faUserCheck}
      question={{ title: 'Confirm', message: <Translate id="reactivate_user_confirmation" /> }}
      send={() => reactivateUser({ userId: user.id })}
      hasWorked={({ disabled }) => disabled === false}
      success={<Translate id="user_reactivated" />}
    />
  )
}

/** From a member beside a list back to that list, which is loaded anew. Profiles that stand elsewhere stay open. */
function useLeaveMember(userId: number) {
  const history = useHistory()
  const panes = useSplitPaneOperations()
  return () => {
    panes?.setShouldRefetchList(true)
    const { search } = history.location // the member may have moved on meanwhile
    const path = plainPath(history.location.pathname)
    const end = `/members/${userId}`
    if (path.endsWith(end)) history.push(path.slice(0, -end.length) + search)
  }
}

export function DisableMember({ user }: MemberProps) {
  const { disableUser } = useDisableUser({ userId: user.id })
  const leaveMember = useLeaveMember(user.id)
  if (user.disabled) return null
  return (
    <AccountAction
      label="disable_member"
      icon={faUserSlash}
      question={{
        title: 'Confirm',
        message: 'Disabling a member is permanent. Are you sure you want to disable this member.',
      }}
      send={disableUser}
      hasWorked={({ disabled }) => disabled === true}
      success={`User: "${user.displayName}" has been disabled.`}
      onSuccess={leaveMember}
    />
  )
}

export function ResetTutorials({ user }: MemberProps) {
  const { resetClientTutorials } = useResetClientTutorials({ userId: user.id })
  return (
    <AccountAction
      label="reset_tutorials"
      icon={faGraduationCap}
      send={resetClientTutorials}
      success={<Translate id="reset_tutorials_success" />}
    />
  )
}

export function LogMemberOut({ user }: MemberProps) {
  const { logUserOutOfAllDevices } = useLogUserOutOfAllDevices({ userId: user.id })
  return (
    <AccountAction
      label="profile_log_member_out"
      icon={faRightFromBracket}
      send={logUserOutOfAllDevices}
      success={<Translate id="universal_logout_message" />}
    />
  )
}

export function SendWelcomeEmail({ user }: MemberProps) {
  const { sendWelcomeEmail } = useSendWelcomeEmail({ userId: user.id })
  return (
    <AccountAction
      label="profile_send_welcome_email"
      icon={faEnvelope}
      question={{ title: confirm, message: <Translate id="send_welcome_email_confirmation" /> }}
      send={sendWelcomeEmail}
      success={<Translate id="welcome_email_sent" />}
    />
  )
}

const Corner = styled('div')({ position: 'relative' })
const Envelope = styled(Icon)(({ theme }) => ({
  position: 'absolute',
  top: '-0.5rem',
  right: '-0.5rem',
  borderRadius: '50%',
  background: theme.color.white, // the edge of the button ends there
  fontSize: '0.75rem',
}))

export function SendPasswordRest({ user }: MemberProps) {
  const { sendPasswordResetEmail } = useSendPasswordResetEmail({ userId: user.id })
  return (
    <Corner>
      <AccountAction
        label="profile_send_password_reset"
        icon={faKey}
        question={{ title: confirm, message: <Translate id="send_password_email_confirmation" /> }}
        send={sendPasswordResetEmail}
        success={<Translate id="reset_password_email_sent" />}
      />
      <Envelope icon={faEnvelope} size={1.25} />
    </Corner>
  )
}

/** How long the member can read that the account is gone, in ms. */
const FAREWELL = 500

export function DeleteAccount({ user }: MemberProps) {
  const history = useHistory()
  const { deleteUser } = useDeleteUser({ userId: user.id })
  if (user.disabled) return null
  return (
    <AccountAction
      label="delete_account"
      icon={faTrash}
      question={{ title: 'Confirm', message: <Translate id="delete_account_confirmation" /> }}
      send={deleteUser}
      hasWorked={({ disabled }) => disabled === true}
      success={`User: "${user.displayName}" has been deleted.`}
      onSuccess={() => setTimeout(() => leaveUnasked(() => history.replace(routes.logout)), FAREWELL)}
    />
  )
}
