import { LateLoader } from 'kits/loaders/loaderIndex'
import { useIsDue } from 'kits/react-tools/useIsDue'
import { styled } from 'kits/settings-theme/themeIndex'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { memo, useDeferredValue, useEffect } from 'react'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { PhraseError } from '~/_translate/PhraseError'
import { useTranslate } from '~/_translate/useTranslate'
import {
  type GroupedChatMessage,
  useChatMessageSentSubscription,
  useChatMessageUpdatedSubscription,
  useGroupedChatMessages,
} from '~/graphql/hooks/chat/chatHooksIndex'
import { saysRoomIsGone } from '~/graphql/hooks/rooms/readAgain'
import Message from './Message/Message'
import { MessagesPlaceholder } from './MessagesPlaceholder'
import { NewMessage } from './NewMessage'
import { OlderMessages } from './OlderMessages'
import { useFetchNearStart } from './useFetchNearStart'
import { useReadingPlace } from './useReadingPlace'
import { useReadMarks } from './useReadMarks'

const List = styled('section')({
  position: 'relative',
  display: 'flex',
  flexDirection: 'column-reverse',
  flex: 1,
  minHeight: 0,
  overflowY: 'auto',
  overflowAnchor: 'none', // `useReadingPlace` holds the position
})
/** Above there is room for the focus ring of a button: one that stuck out would move the list when it goes. */
const Column = styled('div')({ flex: 'none', padding: '0.25rem 0 0.5rem' })
/** Rows out of sight cost no layout. They count as the lowest ones until they are seen: then nothing has to give way. */
const Rows = styled('div')({ '& > *': { contentVisibility: 'auto', containIntrinsicHeight: 'auto 1.75rem' } })
/** In place of messages. */
const Notice = styled('div')({ flex: 'none', margin: '10rem auto auto' })

/** In px, of messages with one line; and what header and composer take at least. */
const [ROW, FIRST_ROW, FRAME] = [28, 68, 150]

/** As many of the newest as fill the window. */
function fillWindow(messages: readonly GroupedChatMessage[]) {
  let room = screen.height - FRAME // to ask for the window's own height forces a layout
  const first = messages.findLastIndex(({ groupTimestamp }) => {
    room -= groupTimestamp === undefined ? ROW : FIRST_ROW
    return room <= 0
  })
  return messages.slice(Math.max(first, 0))
}

interface MessageRowsProps {
  messages: readonly GroupedChatMessage[]
  isMobile: boolean
}

/** After a tap those in view come first, and the older ones behind them, in pieces. Their room is kept: it can be scrolled. */
const MessageRows = memo(function MessageRows({ messages, isMobile }: MessageRowsProps) {
  const isDue = useIsDue()
  const shown = useDeferredValue(isDue ? messages : fillWindow(messages))
  return (
    <>
      {shown.length < messages.length && <div style={{ height: (messages.length - shown.length) * ROW }} />}
      {shown.map(({ message, groupTimestamp }) => (
        <Message key={message.uuid ?? message.id} {...{ message, groupTimestamp, isMobile }} />
      ))}
    </>
  )
})

const NOT_LOADED = new PhraseError('messages_not_loaded', 'Error Loading Chat messages')

/** The messages of a chat. */
export function ChatBody({ roomId }: { roomId: number }) {
  const { data, messages, lastMessage, loading, isRead, error, refetch, ...pages } = useGroupedChatMessages({ roomId })
  useChatMessageSentSubscription({ roomId })
  useChatMessageUpdatedSubscription({ roomId })
  const { isMobile } = useMobileDesktopMedia()

  const { list, rows, isAtEnd, holdPlace } = useReadingPlace(lastMessage)
  const fetchNearStart = useFetchNearStart(pages.fetchMore, !!error)
  const isGone = saysRoomIsGone(error) // the chat's header tells of that
  const lastId = loading || isGone ? undefined : messages.at(-1)?.id
  const noteReader = useReadMarks({ roomId, isOpen: pages.initialLoad, lastId, isAtEnd })

  const { enqueueError } = useErrorSnackbar()
  useEffect(() => {
    if (isRead && error && !isGone) enqueueError(error)
  }, [isRead, error, isGone, enqueueError])

  return (
    <List
      ref={list}
      className="chat-messages-container"
      aria-label={useTranslate({ id: 'messages', defaultText: 'Messages' })}
      tabIndex={0}
      onScroll={(event) => {
        holdPlace()
        fetchNearStart(event)
      }}
      onPointerMove={noteReader}
      onPointerDown={noteReader}
      onFocus={noteReader}
    >
      {loading && (data.length ? <LateLoader size={100} /> : <MessagesPlaceholder />)}
      <Column>
        {isRead && !loading && <OlderMessages {...pages} />}
        <Rows ref={rows}>{data.length > 0 && <MessageRows messages={data} isMobile={isMobile} />}</Rows>
      </Column>
      {isRead && !loading && <NewMessage messages={messages} />}
      {(!isRead || !data.length) && (
        <Notice>
          {!isRead && !isGone && <ReadFailure error={error && NOT_LOADED} onRetry={refetch} />}
          {isRead && !loading && !pages.hasMore && (
            <NoItemsInList labelId="no_messages" defaultText="No messages yet" />
          )}
        </Notice>
      )}
    </List>
  )
}
