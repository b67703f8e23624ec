import { pick } from 'es-toolkit'
import { useModalAction } from 'kits/editor/modals/modalIndex'
import { useIsGone } from 'kits/react-tools/useIsGone'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { Translate } from '~/_translate/Translate'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { useSendUserInvites } from '~/graphql/hooks/user/mutations/useSendUserInvites'
import { answered } from '~/graphql/polyfill/useChange'
import { useDrawerContext } from '~/navigation/DrawerContext'
import { useInviteUsersContext } from './InviteUsersContext'
import { useCheckForDisabledUsers } from './useCheckForDisabledUsers'
import { useKeptInvitations } from './useKeptInvitations'

const idsOf = (chosen: SearchEntity[]): number[] => chosen.map(({ typeSpecificProps }) => typeSpecificProps.id)

/** Invites whoever has a valid address. The drawer closes when that has succeeded, and stays with the reason otherwise. */
export function useSendInvites() {
  const { users, rooms, groups } = useInviteUsersContext()
  const { closeRightDrawer } = useDrawerContext()!
  const isGone = useIsGone()
  const { run, running, error, forgetError } = useModalAction(() => {
    if (!isGone.current) closeRightDrawer() // by now another screen may stand there
  })
  const { checkForDisabledUsers } = useCheckForDisabledUsers()
  const { sendUserInvites } = useSendUserInvites()
  const { letGo } = useKeptInvitations()
  const { enqueueSnackbar } = useSnackbar()

  const send = () =>
    run('send', async () => {
      const inviteUsers = users
        .filter(({ isValidEmail }) => isValidEmail)
        .map((user) => ({
          ...pick(user, ['firstName', 'lastName', 'accountRole', 'isRoomOwner']),
          email: user.email.trim(),
        }))
      await checkForDisabledUsers(inviteUsers.map(({ email }) => email))
      const input = { inviteUsers, roomIds: idsOf(rooms), groupIds: idsOf(groups) }
      await letGo(answered(sendUserInvites(input), (isSent) => isSent === true))
      enqueueSnackbar(
        <>
          <Translate id="invite_four" /> <Translate id="invite_cont_four" />
        </>,
      )
    })
  const isAboutGroup = groups.some(({ label }) => label && error?.includes(label))
  return {
    send,
    isSending: !!running,
    error: isAboutGroup ? undefined : error,
    /** Names one of the chosen groups. */
    groupsError: isAboutGroup ? error : undefined,
    forgetError,
  }
}
