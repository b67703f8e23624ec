import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { Button } from 'kits/buttons/buttonIndex'
import { Icon } from 'kits/icons/iconIndex'
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { styled } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useRoomContext } from '~/_views/ChatView/ChatContext'
import { type ChatMessage, useSendChatMessage } from '~/graphql/hooks/chat/chatHooksIndex'
import { footerInput } from './footerInput'

/** Its padding keeps room for the focus ring: the list cuts off what sticks out of a message. */
const Row = styled('div')({ display: 'flex', flexShrink: 0, padding: '0.125rem 0' })

interface UnsentActionsProps {
  message: ChatMessage
  /** Of what it says. */
  textId: string
}

/** What can be done with a message that hasn't reached the server. */
export function UnsentActions({ message: { uuid, content }, textId }: UnsentActionsProps) {
  const { roomId, isClosed } = useRoomContext()
  const { sendChatMessage, dropUnsentMessage } = useSendChatMessage({ roomId })
  const remove = useTranslate({ id: 'delete_message', defaultText: 'Delete message' })
  return (
    <Row ref={usePassedFocus<HTMLDivElement>(footerInput)}>
      {!isClosed && (
        <Button
          tertiary
          width="fit-content"
          text={<Translate id="retry" defaultText="Retry" />}
          aria-describedby={textId}
          onClick={() => sendChatMessage(content ?? '', uuid ?? undefined)}
        />
      )}
      <Icon icon={faTrash} label={remove} aria-describedby={textId} onClick={() => dropUnsentMessage(uuid)} />
    </Row>
  )
}
