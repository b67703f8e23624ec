export const ChatFooter = (_: { roomId: number }) => null
