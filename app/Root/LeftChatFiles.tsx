import { lazyPart } from 'kits/loaders/lazyPart'
import { peek } from 'kits/session-native/luggage'
import { useState } from 'react'
import { LEFT_CHAT_FILES } from '~/graphql/hooks/chat/chatUploads'

const LeftChatFilesNotice = lazyPart(() => import('./LeftChatFilesNotice'), undefined, { isOptional: true })

/** Names the files that were on their way to chats when the member's last session ended. */
export function LeftChatFiles() {
  const [isAnyLeft] = useState(() => !!peek(LEFT_CHAT_FILES))
  return isAnyLeft && <LeftChatFilesNotice />
}
