/*
 * Puts the screen of one chat together: header, messages and footer in a column, inside a drop
 * area and a provider for dialogs. What the parts need to know about the room is read here and
 * handed down by context. The nesting matters: `MoveEditMessageContextProvider` reads the room
 * context, so it has to stay inside it. A change of `roomId` remounts everything from
 * `ModalProvider` inwards, while the two outer providers live on.
 */
import { ModalProvider } from 'kits/editor/modals/modalIndex'
import { useStore } from 'kits/react-tools/useStore'
import { useHistory } from 'kits/router/AppRouter'
import { styled } from 'kits/settings-theme/themeIndex'
import { useMemo } from 'react'
import { useChatRoom } from '~/graphql/hooks/chat/useChatRoom'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { MoveEditMessageContextProvider, RoomContextProvider } from './ChatContext'
import { DropArea } from './DropArea'
import { ChatBody } from './Structure/ChatBody/ChatBody'
import { ChatFooter } from './Structure/ChatFooter/ChatFooter'
import { ChatHeader } from './Structure/ChatHeader/ChatHeader'

const Frame = styled('div')({ display: 'flex', flexDirection: 'column', height: '100%', overflow: 'hidden' })

export function ChatScreen({ roomId }: { roomId: number }) {
  // Undefined until the member's data is there; the room context allows for that.
  const userId = useUser().data?.id
  const isClosed = useStore(useChatRoom(roomId).store, (room) => room.isClosed)
  // The memo keeps the context value the same object until one of its three parts changes; a new
  // object on each render would render every reader of the context again.
  return (
    <RoomContextProvider value={useMemo(() => ({ roomId, userId, isClosed }), [roomId, userId, isClosed])}>
      <MoveEditMessageContextProvider>
        {/* dialogs go with their chat: over another one they would be taken for its own */}
        <ModalProvider key={roomId} history={useHistory()}>
          <DropArea roomId={roomId}>
            <Frame className="chat-view-container">
              <ChatHeader roomId={roomId} />
              <ChatBody roomId={roomId} />
              <ChatFooter roomId={roomId} />
            </Frame>
          </DropArea>
        </ModalProvider>
      </MoveEditMessageContextProvider>
    </RoomContextProvider>
  )
}
