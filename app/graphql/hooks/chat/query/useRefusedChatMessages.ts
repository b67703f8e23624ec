import { useStore } from 'kits/react-tools/useStore'
import { useChatRoom } from '../useChatRoom'

/** How many messages have failed in this chat so far. */
export const useRefusedChatMessages = ({ roomId }: { roomId: number }) =>
  useStore(useChatRoom(roomId).store, ({ refusals }) => refusals)
