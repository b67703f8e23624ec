import { isPage } from 'kits/content/isPage'
import { isMobile } from 'kits/session-native/device'
import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useEffectEvent } from 'react'
import { useFirstWords } from '~/_components/FormElements/RichTextEditor/useFirstWords'
import { AttachmentButton } from '../Structure/ChatFooter/AttachmentButton'
import { ChatFormatTextInput } from './ChatFormatTextInput'
import { useChatInputContext } from './ChatInputContext'
import { ChatPlainTextInput } from './ChatPlainTextInput'
import { FormatChangeButton } from './FormatChangeButton'

const Row = styled('div')({
  display: 'flex',
  flex: 1,
  alignItems: 'flex-end',
  minWidth: 0,
  '& > :not(:last-child)': { marginBlock: '0.25rem' }, // beside the middle of an empty field
  '& > :last-child': { marginLeft: '0.5rem' },
})
const Field = styled('div')({ position: 'relative', display: 'flex', flex: 1, minWidth: 0 })

/** What a message is written in, with the buttons before it. */
export function ChatTextInput({ showAttachmentButton = false }: { showAttachmentButton?: boolean }) {
  const { formatMode, isFormatted, formattedText, takesFocus, beginFormatted } = useChatInputContext()
  const { words, wordsEvents, isWaitedFor, waitForEditor, handleFocus } = useFirstWords(beginFormatted)
  const turnToEditor = useEffectEvent(() => {
    if (isFormatted && !takesFocus) return
    const mayFocus = !isMobile() || document.activeElement === words.current // else a phone's keyboard would open
    // the code of a page shows where the editor never takes the focus
    if (!mayFocus || isPage(formattedText)) return beginFormatted()
    words.current?.focus() // it was on the button
    waitForEditor()
  })
  useEffect(() => {
    if (formatMode) turnToEditor()
  }, [formatMode])
  return (
    <Row>
      {showAttachmentButton && <AttachmentButton />}
      <FormatChangeButton />
      <Field onFocus={handleFocus}>
        {!isFormatted && <ChatPlainTextInput {...wordsEvents} ref={words} />}
        {formatMode && <ChatFormatTextInput isWaitedFor={isWaitedFor} />}
      </Field>
    </Row>
  )
}
