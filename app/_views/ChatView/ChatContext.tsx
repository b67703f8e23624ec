import { createContext, type ReactNode, useContext, useMemo, useRef } from 'react'
import type { ChatRoom } from '~/graphql/hooks/chat/createChatRoom'
import { inOrder } from '~/graphql/hooks/chat/messages'
import { useChatRoom } from '~/graphql/hooks/chat/useChatRoom'

interface Room {
  roomId: number
  /** The signed-in member. Each message asks for it: a query of its own would cost too much. */
  userId?: number
  /** Nothing can be sent there any more. */
  isClosed: boolean
}
const RoomContext = createContext<Room | null>(null)

/** The chat that the screen shows. */
export const RoomContextProvider = RoomContext.Provider
export const useRoomContext = () => useContext(RoomContext)!

interface MoveEditMessage extends Pick<ChatRoom, 'isEditLeft' | 'onEditLeft'> {
  /** Of an own message whose text can be edited. What comes back makes the list forget it. */
  registerMessage: (uuid: string | null, startEditing: () => void) => () => void
  /** Begins to edit the newest of them. */
  editLastMessage: () => void
}
const MoveEditMessageContext = createContext<MoveEditMessage | null>(null)
export const useMoveEditMessageContext = () => useContext(MoveEditMessageContext)!

/** Lets the footer begin the edit of a message that stands in the list. */
export function MoveEditMessageContextProvider({ children }: { children: ReactNode }) {
  const { roomId } = useRoomContext()
  const { store, isEditLeft, onEditLeft } = useChatRoom(roomId)
  const editable = useRef(new Map<string | null, () => void>())
  const value = useMemo<MoveEditMessage>(
    () => ({
      registerMessage(uuid, startEditing) {
        editable.current.set(uuid, startEditing)
        return () => {
          if (editable.current.get(uuid) === startEditing) editable.current.delete(uuid)
        }
      },
      editLastMessage() {
        // they have registered in any order
        const last = inOrder(store.get().messages).findLast(({ uuid }) => editable.current.has(uuid))
        if (last) editable.current.get(last.uuid)!()
      },
      isEditLeft,
      onEditLeft,
    }),
    [store, isEditLeft, onEditLeft],
  )
  return <MoveEditMessageContext value={value}>{children}</MoveEditMessageContext>
}
