import { faPaperPlane } from '@fortawesome/free-solid-svg-icons/faPaperPlane'
import { Button } from 'kits/buttons/buttonIndex'
import { isMobile } from 'kits/session-native/device'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useRoomContext } from '~/_views/ChatView/ChatContext'
import { useChatInputContext } from '~/_views/ChatView/Composer/ChatInputContext'
import { ChatTextInput } from '~/_views/ChatView/Composer/ChatTextInput'
import { Instructions } from './Instructions'
import { RemoteTypingUsers } from './RemoteTypingUsers'
import { useClearOfToasts } from './useClearOfToasts'

const Bar = styled('footer')(({ theme: { color } }) => ({
  display: 'flex',
  flexDirection: 'column',
  flex: 'none',
  gap: '0.25rem',
  maxHeight: '30rem',
  padding: '0.5rem 0.5rem 0.25rem',
  borderTop: `1px solid ${color.neutral[200]}`,
  background: color.white,
}))
const Row = styled('div')({
  display: 'flex',
  alignItems: 'flex-end',
  gap: '0.5rem',
  '& > button': { marginBlock: '0.25rem' },
})
const Reason = styled(T6)(({ theme }) => ({ padding: '0.25rem 0.5rem', color: theme.color.neutral[600] }))
const LowerRow = styled('div')({ display: 'flex', alignItems: 'center', gap: '1rem', minHeight: '1rem' })

/** The composer with its buttons, and who else is typing. */
export function ChatFooterContent() {
  const { disabled, sendMessage } = useChatInputContext()
  const label = useTranslate({ id: 'send', defaultText: 'Send' })
  const { isClosed } = useRoomContext()
  const bar = useClearOfToasts<HTMLElement>()
  const send = () => {
    sendMessage()
    bar.current!.querySelector<HTMLElement>('.chat-input, [contenteditable="true"]')?.focus()
  }
  const sendButton = (
    <Button
      width="fit-content"
      rightIcon={faPaperPlane}
      aria-label={label}
      title={label}
      disabled={disabled}
      onMouseDown={(event) => event.preventDefault()} // the field keeps the focus, and a phone its keyboard
      onClick={send}
    />
  )
  return (
    <Bar ref={bar}>
      {isClosed && (
        <Reason as="p" role="alert">
          <Translate id="err_removed" />
          <br />
          <Translate
            id="chat_stays_unsent"
            defaultText="Nothing can be sent here any more. What you have written stays to be copied as long as this page is open."
          />
        </Reason>
      )}
      <Row>
        <ChatTextInput showAttachmentButton={!isClosed} />
        {!isMobile() && sendButton}
      </Row>
      <LowerRow>
        <RemoteTypingUsers />
        {isMobile() ? sendButton : !disabled && <Instructions />}
      </LowerRow>
    </Bar>
  )
}
