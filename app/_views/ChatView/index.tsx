import { withCompatibleBrowserCheck } from 'kits/browser-check/withCompatibleBrowserCheck'
import { useRouteParams } from 'kits/router/Switch'
import { ChatScreen } from './ChatScreen'

/** The chat of the address, else the given one. */
function ChatView({ roomId = 0 }: { roomId?: number }) {
  return <ChatScreen roomId={Number.parseInt(useRouteParams().roomId ?? '', 10) || roomId} />
}

export default withCompatibleBrowserCheck(ChatView)
