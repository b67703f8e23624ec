import { useApolloClient } from '@apollo/client/react'
import { faCircleExclamation } from '@fortawesome/free-solid-svg-icons/faCircleExclamation'
import { Icon } from 'kits/icons/iconIndex'
import { useStore } from 'kits/react-tools/useStore'
import { useMedia } from 'kits/settings-theme/useMedia'
import { NoticeFrame, type SnackbarKey, useSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useEffectEvent, useState } from 'react'
import { useLocation } from 'react-router'
import { plainPath } from '~/_helpers/location/plainPath'
import { Translate } from '~/_translate/Translate'
import { getFailedMessages } from '~/graphql/hooks/chat/heldChats'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { useRetryOnReturn } from '~/graphql/polyfill/useRetryOnReturn'

/** How long a notice waits for the chat's name, in ms. */
const PATIENCE = 2000

/** Lasting notices cover the page: the others wait until one of these has gone. A phone on its side has room for one. */
const MOST_NOTICES = 3
const LYING_PHONE = '(max-height: 28rem)'

const pathOf = (roomId: number) => `/rooms/${roomId}/chat`

interface ChatNoticeProps {
  id: SnackbarKey
  roomId: number
  onClose: () => void
}

/** Names the chat, and nothing of what was written: others may see the screen. */
function ChatNotice({ id, roomId, onClose }: ChatNoticeProps) {
  const { data: room, error, refetch } = useRoom({ roomId })
  useRetryOnReturn(error, () => refetch().catch(() => {})) // else it stays “a chat”
  const failed = useStore(getFailedMessages(useApolloClient()), ({ messages }) => messages[roomId]?.length)
  const [count, setCount] = useState(failed)
  if (failed && failed !== count) setCount(failed) // on its way out it goes on saying what it said
  return (
    <NoticeFrame
      id={id}
      path={pathOf(roomId)}
      picture={<Icon icon={faCircleExclamation} size={1.25} />}
      title={room.name ?? <Translate id="a_chat" defaultText="A chat" />}
      text={
        <Translate
          id="chat_messages_in_doubt"
          defaultText="Your message may not have arrived. |||| Your messages may not have arrived."
          extraProps={{ smart_count: count }}
        />
      }
      onClose={onClose}
    />
  )
}

function ChatToast({ roomId, onClose }: Omit<ChatNoticeProps, 'id'>) {
  const { enqueueSnackbar, closeSnackbar } = useSnackbar()
  const close = useEffectEvent(onClose)
  const { loading } = useRoom({ roomId })
  const [isDue, setDue] = useState(false)
  if (!loading && !isDue) setDue(true)
  useEffect(() => {
    const timer = setTimeout(setDue, PATIENCE, true)
    return () => clearTimeout(timer)
  }, [])
  useEffect(() => {
    if (!isDue) return
    const key = enqueueSnackbar('failed chat messages', {
      key: `failed-messages-${roomId}`,
      persist: true,
      holdsWork: true,
      isBelowHead: true,
      content: (id) => <ChatNotice id={id} roomId={roomId} onClose={() => close()} />,
    })
    return () => closeSnackbar(key)
  }, [isDue, roomId, enqueueSnackbar, closeSnackbar])
  return null
}

/**
 * Tells members of messages that may not have arrived in chats that they have left. What has been closed comes back with the
 * next failure there, and with the next start of the page. Its code comes with the frame: there may be no line by then.
 */
export function FailedChatMessages() {
  const failed = useStore(getFailedMessages(useApolloClient()), ({ messages }) => messages)
  const [closed, setClosed] = useState<readonly string[]>([])
  const most = useMedia([LYING_PHONE], [1], MOST_NOTICES)
  const here = plainPath(useLocation().pathname)
  return Object.entries(failed)
    .map(([id, tries]) => ({ roomId: Number(id), tries }))
    .filter(({ roomId, tries }) => here !== pathOf(roomId) && tries.some((each) => !closed.includes(each)))
    .slice(0, most)
    .map(({ roomId, tries }) => (
      <ChatToast key={roomId} roomId={roomId} onClose={() => setClosed([...closed, ...tries])} />
    ))
}
