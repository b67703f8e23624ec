/*
 * Builds the list of actions that a chat's menu offers: renaming, leaving and deleting. Leaving
 * and deleting pass through one confirmation, which notes whether anything is unsent at that
 * moment before the request starts. Both mutations get the same leaveScreen, which reads that note
 * to decide whether the member is taken away from the chat. At the end the list is cut down by
 * access level and membership.
 */
import { faPen } from '@fortawesome/free-solid-svg-icons/faPen'
import { faRightFromBracket } from '@fortawesome/free-solid-svg-icons/faRightFromBracket'
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { useHistory } from 'kits/router/AppRouter'
import { type ReactNode, useRef } from 'react'
import type { ActionMenuItem } from '~/_components/Menus/ActionMenu'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { isWithinRoom } from '~/_components/Room/OpenRoom/isWithinRoom'
import { useLeaveForHome } from '~/_components/Room/OpenRoom/useLeaveForHome'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import { useChatRoom } from '~/graphql/hooks/chat/useChatRoom'
import { useDeleteRoom } from '~/graphql/hooks/rooms/mutations/useDeleteRoom'
import { useLeaveRoom } from '~/graphql/hooks/rooms/mutations/useLeaveRoom'
import { useChatMembers } from '~/graphql/hooks/rooms/query/useChatMembers'
import { useIsRoomAdmin } from '~/graphql/hooks/rooms/query/useIsRoomAdmin'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { AccessLevel } from '~/types/AccessLevel'
import { hasUnsent } from './useLeaveGoneRoom'

interface MoreOptionsItem extends ActionMenuItem {
  accessLevel: AccessLevel
}

/** What the member can do with the chat beside writing in it. */
export function useMoreOptionsItems({ roomId }: { roomId: number }): ActionMenuItem[] {
  const { data: room } = useRoom({ roomId, fetchPolicy: 'cache-only' })
  const members = useChatMembers({ roomId })
  const { data: user } = useUser()
  const isRoomAdmin = useIsRoomAdmin({ roomId })
  const history = useHistory()
  const leaveForHome = useLeaveForHome(roomId)
  const chat = useChatRoom(roomId)
  // A ref, as it is written on confirming and read once the mutation calls leaveScreen: a
  // leaveScreen from an earlier render still sees the latest value, and nothing has to be drawn
  // again.
  const hadUnsent = useRef(false)
  /** What was unsent at the press goes with the chat. Who has written there since stays with it, as when others delete it. */
  const leaveScreen = () => {
    const isThere = isWithinRoom(roomId, history.location.pathname)
    // With nothing unsent at the press and a word typed while the request runs, this is true &&
    // true && true: the chat isn't forgotten and the screen stays. With the word there before the
    // press, the second part is false and the chat is given up.
    if (isThere && !hadUnsent.current && hasUnsent(chat, roomId)) return false
    chat.forget()
    return leaveForHome()
  }
  const { deleteRoom } = useDeleteRoom({ roomId, leaveScreen })
  const { leaveRoom } = useLeaveRoom({ roomId, leaveScreen })
  const { openModal } = useModal()

  const confirm = (title: string, message: ReactNode, giveUp: () => Promise<void>) => {
    const confirmAction = () => {
      // Has to be noted before giveUp starts, since leaveScreen compares with it. It is read on
      // confirming and not when the dialog opens, so whatever became unsent in between is given up
      // too.
      hadUnsent.current = hasUnsent(chat, roomId)
      return giveUp()
    }
    openModal(ModalTypes.confirmAction, { title: <Translate id={title} /> }, { message, confirmAction })
  }
  const { name } = room
  const deleteForGood = () =>
    deleteRoom().catch((cause) => {
      // Throwing again keeps the promise of confirmAction rejected, now with a phrase that names
      // the room and the first error as its cause.
      throw new PhraseError('chat_not_deleted', 'Deleting of room "%{name}" has failed.', { name }, { cause })
    })
  const leave = () =>
    leaveRoom().catch((cause) => {
      throw new PhraseError('chat_not_left', 'Leaving from room "%{name}" has failed.', { name }, { cause })
    })

  const items: MoreOptionsItem[] = [
    {
      id: 'editName',
      label: <Translate id="edit_chat_name" />,
      icon: faPen,
      accessLevel: AccessLevel.ADMIN,
      onClick: () => openModal(ModalTypes.editRoomName, { title: <Translate id="edit_chat_name" /> }, { roomId }),
    },
    {
      id: 'leaveChat',
      label: <Translate id="leave_chat" />,
      icon: faRightFromBracket,
      accessLevel: AccessLevel.ALL,
      onClick: () =>
        confirm('leave_chat', <Translate id="loop_leave_details" extraProps={{ name: room.name }} />, leave),
    },
    {
      id: 'deleteChat',
      label: <Translate id="delete_chat" />,
      icon: faTrash,
      accessLevel: AccessLevel.ADMIN,
      onClick: () => confirm('delete_chat', <Translate id="confirm_chat_room_delete" />, deleteForGood),
    },
  ]
  // False until both the user and the members are known, so the entry for leaving shows meanwhile.
  const isOutsider = !!user && !!members && !members.some(({ id }) => id === user.id)
  // A room admin who isn't a member gets editName and deleteChat, one who is a member gets all
  // three, and a plain member gets leaveChat alone.
  return items.filter(
    ({ id, accessLevel }) => !(id === 'leaveChat' && isOutsider) && (isRoomAdmin || accessLevel === AccessLevel.ALL),
  )
}
