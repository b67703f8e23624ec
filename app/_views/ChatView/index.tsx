import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function ChatView() {
  return <ScreenTitle id="chat" defaultText="Chat" />
}
