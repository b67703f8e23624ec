import { useLatest } from 'kits/react-tools/useLatest'
import { keepUnsavedWork } from 'kits/session-native/unsavedWork'
import { useEffect, useRef } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useDrawerContext } from '~/navigation/DrawerContext'
import { type Invitations, useInviteUsersContext } from './InviteUsersContext'
import { closeQuestion, INVITATIONS } from './unsentInvitations'

const isWritten = ({ users, rooms, groups }: Invitations) =>
  rooms.length + groups.length > 0 || users.some(({ email, firstName, lastName }) => email || firstName || lastName)

/**
 * Asks before something else takes the place of what is typed, and lets it outlive the member's session. Closing the
 * drawer drops it unasked. `letGo` is told of the request that sends it.
 */
export function useKeptInvitations() {
  const { users, rooms, groups } = useInviteUsersContext()
  const { addOnReplaceCallback } = useDrawerContext()!
  const { openModal } = useModal()
  const latest = useLatest({ users, rooms, groups })
  const request = useRef<Promise<unknown>>(undefined)
  const isSent = useRef(false)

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
    const isUnsent = () => !isSent.current && isWritten(latest.current)
    const askIfUnsent = (event: BeforeUnloadEvent) => {
      if (isUnsent()) event.preventDefault()
    }
    window.addEventListener('beforeunload', askIfUnsent)
    const endUnsavedWork = keepUnsavedWork({
      settle: async () => request.current,
      pack: () => (isUnsent() ? { name: INVITATIONS, content: latest.current } : undefined),
    })
    return () => {
      window.removeEventListener('beforeunload', askIfUnsent)
      endUnsavedWork()
    }
  }, [latest])

  const letGo = async (sending: Promise<unknown>) => {
    request.current = sending
    await sending
    isSent.current = true
  }
  return { letGo }
}
