import { createContext, type ReactNode, useCallback, useContext, useEffect, useState } from 'react'

export enum BusMessageType {
  openDrawer = 'openDrawer',
  autoCompleteOptions = 'autoCompleteOptions',
}
export interface BusMessage {
  type: BusMessageType
  params: Record<string, unknown>
}

const LIFE = 10

const MessageContext = createContext<BusMessage | undefined>(undefined)
const SendContext = createContext((_: BusMessage) =>
  console.warn('You need to enclose your components with MessageBusContextProvider'),
)

/** For those who only send: the messages don't redraw them. */
export const useSendBusMessage = () => useContext(SendContext)
/** `message` is the one on its way, for the moment in which it is delivered. */
export const useMessageBus = () => ({ message: useContext(MessageContext), sendBusMessage: useSendBusMessage() })

/** Carries one-shot messages between elements that don't draw one another. Only those on the screen can receive. */
export function MessageBusContextProvider({ children }: { children: ReactNode }) {
  const [messages, setMessages] = useState<BusMessage[]>([])
  const sendBusMessage = useCallback((next: BusMessage) => setMessages((waiting) => [...waiting, next]), [])

  // Sent together, they are delivered one after another; the last one stays for its life.
  useEffect(() => {
    if (!messages.length) return
    const timer = setTimeout(() => setMessages(([, ...rest]) => rest), messages.length > 1 ? 0 : LIFE)
    return () => clearTimeout(timer)
  }, [messages])

  return (
    <SendContext value={sendBusMessage}>
      <MessageContext value={messages[0]}>{children}</MessageContext>
    </SendContext>
  )
}
