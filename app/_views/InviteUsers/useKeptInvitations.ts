import { useLatest } from 'kits/react-tools/useLatest'
import { keepUnsavedWork } from 'kits/session-native/unsavedWork'
import { useEffect, useRef } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useDrawerContext } from '~/navigation/DrawerContext'
import { type Invitations, useInviteUsersContext } from './InviteUsersContext'
import type { InviteUser } from './inviteUser'
import { closeQuestion, INVITATIONS } from './unsentInvitations'

const isWritten = ({ users, rooms, groups }: Invitations) =>
  rooms.length + groups.length > 0 || users.some(({ email, firstName, lastName }) => email || firstName || lastName)

/**
 * Asks before something else takes the place of what is typed, and lets it outlive the member's session. Closing the
 * drawer drops it unasked. `letGo` is told of the request that sends some of the rows.
 */
export function useKeptInvitations() {
  const { users, rooms, groups } = useInviteUsersContext()
  const { addOnReplaceCallback } = useDrawerContext()!
  const { openModal } = useModal()
  const latest = useLatest({ users, rooms, groups })
  const request = useRef<Promise<unknown>>(undefined)
  const sent = useRef(new WeakSet<InviteUser>())

  useEffect(() => {
    const ask = () =>
      new Promise<boolean>((resolve) => {
        openModal(
          ModalTypes.confirmAction,
          { permanent: true, hideCloseButton: true, onTop: true },
          { ...closeQuestion, confirmAction: () => resolve(true), cancelAction: () => resolve(false) },
        )
      })
    const hasWords = () => isWritten(latest.current)
    addOnReplaceCallback(INVITATIONS, async (hasAgreed) => hasAgreed || !hasWords() || ask(), hasWords)
  }, [addOnReplaceCallback, openModal, latest])

  useEffect(() => {
    /** Rooms and groups alone invite nobody. */
    const readUnsent = () => {
      const users = latest.current.users.filter((user) => !sent.current.has(user))
      const content = { ...latest.current, users }
      return users.length && isWritten(content) ? content : undefined
    }
    const askIfUnsent = (event: BeforeUnloadEvent) => {
      if (readUnsent()) event.preventDefault()
    }
    window.addEventListener('beforeunload', askIfUnsent)
    const endUnsavedWork = keepUnsavedWork({
      settle: async () => request.current,
      pack() {
        const content = readUnsent()
        return content && { name: INVITATIONS, content }
      },
    })
    return () => {
      window.removeEventListener('beforeunload', askIfUnsent)
      endUnsavedWork()
    }
  }, [latest])

  const letGo = async (sending: Promise<unknown>, users: InviteUser[]) => {
    request.current = sending
    await sending
    for (const user of users) sent.current.add(user)
  }
  return { letGo }
}
