import { styled } from 'kits/settings-theme/themeIndex'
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

/** What a message is written in, with the buttons before it. */
export function ChatTextInput({ showAttachmentButton = false }: { showAttachmentButton?: boolean }) {
  const { formatMode } = useChatInputContext()
  return (
    <Row>
      {showAttachmentButton && <AttachmentButton />}
      <FormatChangeButton />
      {formatMode ? <ChatFormatTextInput /> : <ChatPlainTextInput />}
    </Row>
  )
}
