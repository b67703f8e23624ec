import { styled } from 'kits/settings-theme/themeIndex'
import { ChatFormatTextInput } from './ChatFormatTextInput'
import { useChatInputContext } from './ChatInputContext'
import { ChatPlainTextInput } from './ChatPlainTextInput'
import { FormatChangeButton } from './FormatChangeButton'

const Row = styled('div')({ display: 'flex', flex: 1, alignItems: 'flex-end', minWidth: 0 })

/** What a message is written in, with the buttons before it. */
export function ChatTextInput() {
  const { formatMode } = useChatInputContext()
  return (
    <Row>
      <FormatChangeButton />
      {formatMode ? <ChatFormatTextInput /> : <ChatPlainTextInput />}
    </Row>
  )
}
