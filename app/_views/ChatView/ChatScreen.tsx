import { styled } from 'kits/settings-theme/themeIndex'
import { useMemo } from 'react'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { MoveEditMessageContextProvider, RoomContextProvider } from './ChatContext'
import { DropArea } from './DropArea'
import { ChatBody } from './Structure/ChatBody/ChatBody'
import { ChatFooter } from './Structure/ChatFooter/ChatFooter'
import { ChatHeader } from './Structure/ChatHeader/ChatHeader'

const Frame = styled('div')({ display: 'flex', flexDirection: 'column', height: '100%', overflow: 'hidden' })

export function ChatScreen({ roomId }: { roomId: number }) {
  const userId = useUser().data?.id
  return (
    <RoomContextProvider value={useMemo(() => ({ roomId, userId }), [roomId, userId])}>
      <MoveEditMessageContextProvider>
        <DropArea roomId={roomId}>
          <Frame className="chat-view-container">
            <ChatHeader key={`header ${roomId}`} roomId={roomId} />
            <ChatBody key={`list ${roomId}`} roomId={roomId} />
            <ChatFooter key={`footer ${roomId}`} roomId={roomId} />
          </Frame>
        </DropArea>
      </MoveEditMessageContextProvider>
    </RoomContextProvider>
  )
}
