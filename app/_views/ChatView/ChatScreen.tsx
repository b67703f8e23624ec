import { useApolloClient } from '@apollo/client/react'
import { ModalProvider } from 'kits/editor/modals/modalIndex'
import { ScreenLoader } from 'kits/loaders/loaderIndex'
import { useStore } from 'kits/react-tools/useStore'
import { useHistory } from 'kits/router/AppRouter'
import { useIsScreenDue } from 'kits/router/useIsScreenDue'
import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useMemo } from 'react'
import { askAhead } from '~/graphql/client/askAhead'
import { GET_CHAT_MESSAGES, newestMessages } from '~/graphql/gql/src/chat/query/getChatMessages'
import { GET_ROOM } from '~/graphql/gql/src/rooms/query/getRoom'
import { useChatRoom } from '~/graphql/hooks/chat/useChatRoom'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { MoveEditMessageContextProvider, RoomContextProvider } from './ChatContext'
import { DropArea } from './DropArea'
import { ChatBody } from './Structure/ChatBody/ChatBody'
import { ChatFooter } from './Structure/ChatFooter/ChatFooter'
import { ChatHeader } from './Structure/ChatHeader/ChatHeader'

const Frame = styled('div')({ display: 'flex', flexDirection: 'column', height: '100%', overflow: 'hidden' })

/** A tap is answered by a placeholder, while what the chat asks for is on its way. */
export function ChatScreen({ roomId }: { roomId: number }) {
  const isDue = useIsScreenDue()
  const client = useApolloClient()
  useEffect(() => {
    if (isDue) return
    askAhead(client, GET_CHAT_MESSAGES, newestMessages(roomId))
    askAhead(client, GET_ROOM, { roomId })
  }, [isDue, client, roomId])
  return isDue ? <Chat roomId={roomId} /> : <ScreenLoader />
}

function Chat({ roomId }: { roomId: number }) {
  const userId = useUser().data?.id
  const isClosed = useStore(useChatRoom(roomId).store, (room) => room.isClosed)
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
