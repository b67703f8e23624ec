import { HeldBack } from 'kits/react-tools/HeldBack'
import { createContext, type ReactNode, useContext, useRef, useState } from 'react'
import { useNotifyRoomUserIsTypingInRoom } from '~/graphql/hooks/chat/chatHooksIndex'
import { isEmpty, isPlain, toEditorHTML, toHTML, toPlainText } from './messageText'
import { isCharacterKeyPress, type KeyPress, throttledTypingEmit } from './typingNotice'

interface ChatInputContextProviderProps {
  roomId: number
  /** HTML to start with, as a message holds it. */
  textContent?: string | null
  /** An owner who answers with a promise keeps the text until it ends, and closes the composer or tells of the failure. */
  sendChatMessage: (html: string) => unknown
  /** Hears of each key first. */
  onKeyPress?: (event: KeyPress, readText: () => string) => void
  /** A message with files needs no text. */
  mayBeEmpty?: boolean
  children: ReactNode
}

function useChatInput({
  roomId,
  textContent,
  sendChatMessage,
  onKeyPress,
  mayBeEmpty = false,
}: Omit<ChatInputContextProviderProps, 'children'>) {
  const [start] = useState(() => {
    const html = textContent ?? ''
    return isPlain(html)
      ? { isFormatted: false, text: toPlainText(html) }
      : { isFormatted: true, text: toEditorHTML(html) }
  })
  const [formatMode, switchFormatMode] = useState(start.isFormatted)
  const [modelState, showText] = useState(start.text)
  const [isBlank, setIsBlank] = useState(() => isEmpty(textContent ?? ''))
  const [resetModel, setResetModel] = useState(0)
  const { notifyUserIsTypingInRoom } = useNotifyRoomUserIsTypingInRoom({ roomId })
  /** The editor reports what is typed only once typing pauses, or when asked. */
  const [heldBack] = useState(() => new Set<() => unknown>())
  const latest = useRef(start.text)
  const isSaving = useRef(false)

  const setModelState = (text: string) => {
    latest.current = text
    showText(text)
    setIsBlank(formatMode ? isEmpty(text) : !text.trim())
  }
  const readText = () => {
    for (const report of heldBack) report()
    return latest.current
  }
  const readHTML = () => {
    const text = readText()
    return formatMode ? text : toHTML(text)
  }

  return {
    roomId,
    heldBack,
    /** What the field holds: text as it is typed, or the editor's HTML. */
    modelState,
    setModelState,
    formatMode,
    setFormatMode(next: boolean) {
      const html = readHTML()
      const text = next ? toEditorHTML(html) : toPlainText(html)
      latest.current = text
      showText(text)
      switchFormatMode(next)
    },
    /** Empties the editor with each new number. */
    resetModel,
    /** There is nothing to send. */
    disabled: isBlank && !mayBeEmpty,
    setIsBlank,
    sendMessage(html = readHTML()) {
      const isWordless = isEmpty(html)
      if (isSaving.current || (isWordless && !mayBeEmpty)) return
      const saved = sendChatMessage(isWordless ? '' : html)
      if (saved instanceof Promise) {
        isSaving.current = true
        const end = () => {
          isSaving.current = false
        }
        saved.then(end, end)
        return
      }
      setModelState('')
      setResetModel((count) => count + 1)
    },
    onKeyPress(event: KeyPress) {
      onKeyPress?.(event, readText)
      if (isCharacterKeyPress(event)) throttledTypingEmit(notifyUserIsTypingInRoom)
    },
  }
}

const ChatInputContext = createContext<ReturnType<typeof useChatInput> | null>(null)
export const useChatInputContext = () => useContext(ChatInputContext)!

/** Holds what is written in one composer. */
export function ChatInputContextProvider({ children, ...owner }: ChatInputContextProviderProps) {
  const input = useChatInput(owner)
  return (
    <ChatInputContext value={input}>
      <HeldBack value={input.heldBack}>{children}</HeldBack>
    </ChatInputContext>
  )
}
