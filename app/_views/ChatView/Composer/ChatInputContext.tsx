import { isChoosingWord } from 'kits/editor/enterKey'
import { HeldBack } from 'kits/react-tools/HeldBack'
import { useIsGone } from 'kits/react-tools/useIsGone'
import { useStore } from 'kits/react-tools/useStore'
import { createContext, type ReactNode, useContext, useEffect, useEffectEvent, useRef, useState } from 'react'
import { useNotifyRoomUserIsTypingInRoom } from '~/graphql/hooks/chat/chatHooksIndex'
import {
  isEmpty,
  isPlain,
  isSameMessage,
  isTyped,
  toEditorHTML,
  toHTML,
  toPlainText,
  toTypedText,
} from '~/graphql/hooks/chat/messageText'
import { useChatRoom } from '~/graphql/hooks/chat/useChatRoom'
import { isCharacterKeyPress, type KeyPress, throttledTypingEmit } from './typingNotice'

interface ChatInputContextProviderProps {
  roomId: number
  /** Of the message that is changed. */
  messageId?: number
  /** The HTML that it has now. */
  textContent?: string | null
  /** Whether the field takes the focus once it shows. */
  takesFocus?: boolean
  /**
   * An owner who answers with a promise keeps the text, and tells of a failure. Once it has arrived, the composer can be
   * closed if `isAll()`: members write on meanwhile.
   */
  sendChatMessage: (html: string, isAll: () => boolean) => unknown
  /** Hears of each key first. */
  onKeyPress?: (event: KeyPress, readText: () => string) => void
  /** The member wants the message as it was, or it says by now what they have written. */
  onClose?: () => void
  /** A message with files needs no text. */
  mayBeEmpty?: boolean
  children: ReactNode
}

const isCancel = (event: KeyPress) =>
  event.key === 'Escape' && !isChoosingWord('nativeEvent' in event ? event.nativeEvent : event)

function useChatInput({
  roomId,
  messageId = 0,
  textContent,
  takesFocus: takesFocusAtStart = true,
  sendChatMessage,
  onKeyPress,
  onClose,
  mayBeEmpty = false,
}: Omit<ChatInputContextProviderProps, 'children'>) {
  const { drafts, heldBack, store } = useChatRoom(roomId)
  const isClosed = useStore(store, (room) => room.isClosed)
  const [start] = useState(() => {
    const draft = drafts.get(messageId)
    const html = draft ?? textContent ?? ''
    // what is half-written shows as it was left, down to the last blank
    const isFormatted = draft === undefined ? !isPlain(html) : !isTyped(html)
    const toText = draft === undefined ? toPlainText : toTypedText
    return { isFormatted, text: isFormatted ? toEditorHTML(html) : toText(html), isBlank: isEmpty(html) }
  })
  const [formatMode, switchFormatMode] = useState(start.isFormatted)
  /** The editor holds the text. It may come later than it is asked for: until then the plain field does. */
  const [isFormatted, setIsFormatted] = useState(start.isFormatted)
  /** The formatted text that was made plain last, and what the plain field showed of it. */
  const [unformatted, setUnformatted] = useState<{ html: string; text: string }>()
  const [modelState, showText] = useState(start.text)
  const [isBlank, setIsBlank] = useState(start.isBlank)
  const [resetModel, setResetModel] = useState(0)
  const [takesFocus, setTakesFocus] = useState(takesFocusAtStart)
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

  const setModelState = (text: string) => {
    latest.current = { ...latest.current, text }
    noteDraft()
    showText(text)
    setIsBlank(latest.current.isFormatted ? isEmpty(text) : !text.trim())
  }
  /** The editor reports what is typed only once typing pauses, or when asked. */
  const readText = () => {
    for (const report of heldBack) report()
    return latest.current.text
  }
  const readHTML = () => {
    const text = readText()
    if (latest.current.isFormatted) return text
    return formatMode && text === unformatted?.text ? unformatted.html : toHTML(text) // it is about to return
  }

  const hold = (isFormatted: boolean, text: string) => {
    latest.current = { isFormatted, text }
    showText(text)
    setIsFormatted(isFormatted)
  }
  const format = (text: string) => (text === unformatted?.text ? unformatted.html : toEditorHTML(toHTML(text)))

  const lastContent = useRef(textContent)
  const compareAnew = useEffectEvent(() => {
    if (lastContent.current === textContent) return
    lastContent.current = textContent
    const html = readHTML()
    if (drafts.has(messageId)) noteDraft() // what the message has by now is no draft any more
    const isOtherUnderWay = !!underWay.current && !isSameMessage(underWay.current.html, html)
    if (!isOtherUnderWay && isSameMessage(html, textContent ?? '')) onClose?.() // the answer was lost, or is still to come
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the message has changed
  useEffect(() => compareAnew(), [textContent])

  const cancel = () => {
    readText() // else the editor would report it when it goes
    // what is on its way can't be taken back: who comes again before the answer goes on from there
    if (underWay.current) drafts.set(messageId, underWay.current.html)
    else drafts.delete(messageId)
    onClose?.()
  }

  return {
    roomId,
    isEdit: messageId > 0,
    heldBack,
    /** What the field holds: text as it is typed, or the editor's HTML. */
    modelState,
    setModelState,
    formatMode,
    setFormatMode(next: boolean) {
      if (!next && latest.current.isFormatted) {
        const html = toEditorHTML(readHTML())
        const isWordToCome = /&nbsp;(<\/\w+>)*$/.test(html)
        const text = toPlainText(html) + (isWordToCome ? ' ' : '')
        setUnformatted({ html, text })
        hold(false, text)
        setTakesFocus(true)
      }
      switchFormatMode(next)
    },
    isFormatted,
    /** For the editor, also while it is still to come. */
    formattedText: isFormatted ? modelState : format(modelState),
    /** What is typed goes to the editor from now on. */
    beginFormatted() {
      if (!latest.current.isFormatted) hold(true, format(latest.current.text))
    },
    /** Empties the editor with each new number. */
    resetModel,
    /** There is nothing to send. */
    disabled: isClosed || (isBlank && !mayBeEmpty),
    setIsBlank,
    takesFocus,
    sendMessage(given?: string) {
      if (store.get().isClosed) return
      const written = readHTML() // also where it is given: nothing that is sent may be reported later on
      const message = given ?? written
      const html = isEmpty(message) ? '' : message
      if ((!html && !mayBeEmpty) || underWay.current?.html === html) return
      const own = { html }
      const isAll = () => !isGone.current && underWay.current === own && readHTML() === written
      const saved = sendChatMessage(html, isAll)
      if (saved instanceof Promise) {
        underWay.current = own
        drafts.set(messageId, html) // until it has arrived
        const end = () => {
          if (underWay.current === own) underWay.current = undefined
        }
        saved.then(end, end)
        return
      }
      setModelState('')
      setUnformatted(undefined)
      setResetModel((count) => count + 1)
    },
    onKeyPress(event: KeyPress) {
      onKeyPress?.(event, readText)
      if (!isClosed && isCharacterKeyPress(event)) throttledTypingEmit(notifyUserIsTypingInRoom)
      if (onClose && isCancel(event)) cancel()
    },
    cancel,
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
