import { HeldBack } from 'kits/react-tools/HeldBack'
import { useIsGone } from 'kits/react-tools/useIsGone'
import { useStore } from 'kits/react-tools/useStore'
import { createContext, type ReactNode, useContext, useEffect, useEffectEvent, useRef, useState } from 'react'
import { useNotifyRoomUserIsTypingInRoom } from '~/graphql/hooks/chat/chatHooksIndex'
import { useChatRoom } from '~/graphql/hooks/chat/useChatRoom'
import { isEmpty, isPlain, isSameMessage, toEditorHTML, toHTML, toPlainText } from './messageText'
import { isCharacterKeyPress, type KeyPress, throttledTypingEmit } from './typingNotice'

interface ChatInputContextProviderProps {
  roomId: number
  /** Of the message that is changed. */
  messageId?: number
  /** The HTML that it has now. */
  textContent?: string | null
  /**
   * An owner who answers with a promise keeps the text, and tells of a failure. Once it has arrived, the composer can be
   * closed if `isAll()`: members write on meanwhile.
   */
  sendChatMessage: (html: string, isAll: () => boolean) => unknown
  /** Hears of each key first. */
  onKeyPress?: (event: KeyPress, readText: () => string) => void
  /** A message with files needs no text. */
  mayBeEmpty?: boolean
  children: ReactNode
}

function useChatInput({
  roomId,
  messageId = 0,
  textContent,
  sendChatMessage,
  onKeyPress,
  mayBeEmpty = false,
}: Omit<ChatInputContextProviderProps, 'children'>) {
  const { drafts, heldBack, store } = useChatRoom(roomId)
  const isClosed = useStore(store, (room) => room.isClosed)
  const [start] = useState(() => {
    const html = drafts.get(messageId) ?? textContent ?? ''
    const isFormatted = !isPlain(html)
    return { isFormatted, text: isFormatted ? toEditorHTML(html) : toPlainText(html), isBlank: isEmpty(html) }
  })
  const [formatMode, switchFormatMode] = useState(start.isFormatted)
  const [modelState, showText] = useState(start.text)
  const [isBlank, setIsBlank] = useState(start.isBlank)
  const [resetModel, setResetModel] = useState(0)
  const { notifyUserIsTypingInRoom } = useNotifyRoomUserIsTypingInRoom({ roomId })
  const latest = useRef<{ isFormatted: boolean; text: string }>(start)
  /** What was sent last, while its owner keeps the text. */
  const underWay = useRef<{ html: string }>(undefined)
  const isGone = useIsGone()

  const noteDraft = () => {
    const { isFormatted, text } = latest.current
    const html = isFormatted ? text : toHTML(text)
    if (isSameMessage(html, textContent ?? '')) drafts.delete(messageId)
    else drafts.set(messageId, html)
  }
  const noteAnew = useEffectEvent(noteDraft)
  // biome-ignore lint/correctness/useExhaustiveDependencies: what has arrived is no draft any more
  useEffect(() => {
    noteAnew()
    return () => {
      // who comes back before the answer goes on from there
      if (underWay.current) drafts.set(messageId, underWay.current.html)
      else drafts.delete(messageId)
    }
  }, [drafts, messageId, textContent])

  const setModelState = (text: string) => {
    latest.current = { ...latest.current, text }
    noteDraft()
    showText(text)
    setIsBlank(formatMode ? isEmpty(text) : !text.trim())
  }
  /** The editor reports what is typed only once typing pauses, or when asked. */
  const readText = () => {
    for (const report of heldBack) report()
    return latest.current.text
  }
  const readHTML = () => {
    const text = readText()
    return latest.current.isFormatted ? text : toHTML(text)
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
      latest.current = { isFormatted: next, text }
      showText(text)
      switchFormatMode(next)
    },
    /** Empties the editor with each new number. */
    resetModel,
    /** There is nothing to send. */
    disabled: isClosed || (isBlank && !mayBeEmpty),
    setIsBlank,
    sendMessage(html = readHTML()) {
      if (store.get().isClosed) return
      const isWordless = isEmpty(html)
      if ((isWordless && !mayBeEmpty) || underWay.current?.html === html) return
      const own = { html }
      const isAll = () => !isGone.current && underWay.current === own && readHTML() === html
      const saved = sendChatMessage(isWordless ? '' : html, isAll)
      if (saved instanceof Promise) {
        underWay.current = own
        const end = () => {
          if (underWay.current === own) underWay.current = undefined
          if (isGone.current && drafts.get(messageId) === html) drafts.delete(messageId)
        }
        saved.then(end, end)
        return
      }
      setModelState('')
      setResetModel((count) => count + 1)
    },
    onKeyPress(event: KeyPress) {
      onKeyPress?.(event, readText)
      if (!isClosed && isCharacterKeyPress(event)) throttledTypingEmit(notifyUserIsTypingInRoom)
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
