import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export const ChatHeader = (_: { roomId: number }) => <ScreenTitle id="chat" defaultText="Chat" />
