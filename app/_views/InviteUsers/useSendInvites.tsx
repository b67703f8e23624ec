import { partition, pick } from 'es-toolkit'
import { useIsGone } from 'kits/react-tools/useIsGone'
import { useAction, useSnackbar } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { Translate } from '~/_translate/Translate'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { useInviteOnce } from '~/graphql/hooks/user/mutations/useInviteOnce'
import { useDrawerContext } from '~/navigation/DrawerContext'
import { useInviteUsersContext } from './InviteUsersContext'
import { useCheckForDisabledUsers } from './useCheckForDisabledUsers'
import { useKeptInvitations } from './useKeptInvitations'

const idsOf = (chosen: SearchEntity[]): number[] => chosen.map(({ typeSpecificProps }) => typeSpecificProps.id)

/**
 * Invites whoever has a valid address. Rows with other texts stay then, each with its reason; without any the drawer
 * closes. After a failure all of it stays.
 */
export function useSendInvites() {
  const { users, rooms, groups, setUsers } = useInviteUsersContext()
  const { closeRightDrawer } = useDrawerContext()!
  const isGone = useIsGone()
  const [isDone, setDone] = useState(false)
  const { run, running, error, forgetError } = useAction({ failure: 'here' })
  const { checkForDisabledUsers } = useCheckForDisabledUsers()
  const { inviteOnce } = useInviteOnce()
  const { letGo } = useKeptInvitations()
  const { enqueueSnackbar } = useSnackbar()

  const send = () =>
    run(async () => {
      const [invited, others] = partition(users, ({ isValidEmail }) => isValidEmail)
      const inviteUsers = invited.map((user) => ({
        ...pick(user, ['firstName', 'lastName', 'accountRole', 'isRoomOwner']),
        email: user.email.trim(),
      }))
      await checkForDisabledUsers(inviteUsers.map(({ email }) => email))
      const left = others.filter(({ email }) => email.trim()).map((user) => ({ ...user, isLeft: true }))
      await letGo(inviteOnce({ inviteUsers, roomIds: idsOf(rooms), groupIds: idsOf(groups) }), invited)
      enqueueSnackbar(
        <>
          <Translate id="invite_four" /> <Translate id="invite_cont_four" />
        </>,
      )
      if (left.length) return setUsers(left)
      setDone(true) // its button is there until the drawer has faded
      if (!isGone.current) closeRightDrawer() // by now another screen may stand there
    })
  const isAboutGroup = groups.some(({ label }) => label && error?.includes(label))
  return {
    send,
    isSending: running || isDone,
    error: isAboutGroup ? undefined : error,
    /** Names one of the chosen groups. */
    groupsError: isAboutGroup ? error : undefined,
    forgetError,
  }
}
