import { createContext, type ReactNode, useCallback, useContext, useMemo, useState } from 'react'

export enum BusMessageType {
  openDrawer = 'openDrawer',
  autoCompleteOptions = 'autoCompleteOptions',
}
export interface BusMessage {
  type: BusMessageType
  params: Record<string, unknown>
}
interface MessageBus {
  /** The message on its way, for the moment in which it is delivered. */
  message?: BusMessage
  sendBusMessage: (message: BusMessage) => void
}

const LIFE = 10

const Context = createContext<MessageBus>({
  sendBusMessage: () => console.warn('You need to enclose your components with MessageBusContextProvider'),
})
export const useMessageBus = () => useContext(Context)

/** Carries one-shot messages between elements that don't draw one another. Only those on the screen can receive. */
export function MessageBusContextProvider({ children }: { children: ReactNode }) {
  const [message, setMessage] = useState<BusMessage>()
  const sendBusMessage = useCallback((next: BusMessage) => {
    setMessage(next)
    setTimeout(() => setMessage(undefined), LIFE)
  }, [])
  return <Context value={useMemo(() => ({ message, sendBusMessage }), [message, sendBusMessage])}>{children}</Context>
}
