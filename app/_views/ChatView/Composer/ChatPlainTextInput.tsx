/*
 * Renders the plain-text field of a chat's composer as a controlled textarea. The text lives in
 * the chat input context, so each change goes there and comes back as the value, from which the
 * height is worked out again. A key goes to the context's handler first and sends the message only
 * if that handler leaves it alone. Pasted files go to the room as attachments.
 */
import { isSendingKey } from 'kits/editor/enterKey'
import { pastedFiles } from 'kits/editor/paste/pastedFiles'
import { isMobile } from 'kits/session-native/device'
import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import { type ClipboardEvent, type ComponentProps, type KeyboardEvent, type RefObject, useEffect } from 'react'
import { useAttachFiles } from '../useAttachFiles'
import { useChatInputContext } from './ChatInputContext'
import { useFieldTexts } from './useFieldTexts'

/**
 * In px. It is the line height of the font in `Area` as well as the step in `heightOf`, so that
 * whole lines fit.
 */
const LINE = 18

/**
 * As a label it passes a click on its padding on to the textarea inside.
 */
const Frame = styled('label')(({ theme, theme: { color } }) => ({
  display: 'flex',
  flex: 1,
  minWidth: 0,
  padding: '0 0.75rem',
  borderRadius: 6,
  background: color.white,
  boxShadow: `inset 0 0 0 1px ${color.neutral[300]}`,
  cursor: 'text',
  transition: 'box-shadow 150ms',
  '&:focus-within': { boxShadow: readableInk(color.primary, theme).map((ink) => `inset 0 0 0 2px ${ink}`) },
}))
const Area = styled('textarea')(({ theme: { color, font } }) => ({
  flex: 1,
  minWidth: 0,
  maxHeight: 'clamp(3rem, 100dvh - 19rem, 300px)', // beside a phone's keyboard the buttons below must still show
  margin: 0,
  padding: 0,
  border: 0,
  outline: 'none',
  background: 'none',
  color: color.neutral[600],
  font: `${font.style} 400 0.9625rem/${LINE}px ${font.family}`,
  alignContent: 'center',
  resize: 'none',
  '&::placeholder': { color: color.neutral[500], opacity: 1 },
}))

/** The field grows with the lines that are begun, from the third on. */
function heightOf(text: string) {
  // A line break at the end begins a line, and \r\n counts once: 'a\r\nb\n' gives 3 lines and a
  // height of 54. Lines that merely wrap are not counted. From 17 lines (306) on, the `maxHeight`
  // of `Area` wins and the text scrolls.
  const lines = text.split(/\r\n|\r|\n/).length
  if (lines > 2) return { height: lines * LINE, paddingBlock: 8 }
  return isMobile() ? { height: 32, paddingBlock: 8 } : { height: 48 }
}

/**
 * The caller's props are spread first, so the value, style, texts and handlers set here win over
 * theirs.
 */
interface ChatPlainTextInputProps extends ComponentProps<'textarea'> {
  ref: RefObject<HTMLTextAreaElement | null>
}

/** Takes a message as plain text, and the first words of a formatted one. */
export function ChatPlainTextInput({ ref: area, ...events }: ChatPlainTextInputProps) {
  const { roomId, modelState, setModelState, takesFocus, sendMessage, onKeyPress } = useChatInputContext()
  const attachFiles = useAttachFiles(roomId)
  const texts = useFieldTexts()
  // The caret goes behind a text that is already there, so that typing continues it.
  useEffect(() => {
    if (!takesFocus) return
    const { value } = area.current!
    area.current!.focus()
    area.current!.setSelectionRange(value.length, value.length)
  }, [area, takesFocus])

  const handleKey = (event: KeyboardEvent) => {
    // Has to run before the check: by preventing the default, the context's handler keeps a key
    // from sending.
    onKeyPress(event)
    if (event.defaultPrevented || !isSendingKey(event.nativeEvent)) return
    // Otherwise the key would also do its usual work in the textarea, such as beginning a line.
    event.preventDefault()
    event.stopPropagation()
    sendMessage()
  }
  const handlePaste = (event: ClipboardEvent) => {
    const files = pastedFiles(event.clipboardData)
    // Without files the browser inserts the text itself; with files, text from the same clipboard
    // is left out.
    if (!files.length) return
    event.preventDefault()
    attachFiles(files)
  }
  return (
    <Frame>
      <Area
        {...events}
        ref={area}
        className="chat-input"
        {...texts}
        value={modelState}
        style={heightOf(modelState)}
        onChange={({ target }) => setModelState(target.value)}
        onKeyDown={handleKey}
        onPaste={handlePaste}
      />
    </Frame>
  )
}
