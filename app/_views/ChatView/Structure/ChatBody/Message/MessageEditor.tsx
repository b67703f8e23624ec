import { faCheck } from '@fortawesome/free-solid-svg-icons/faCheck'
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Icon } from 'kits/icons/iconIndex'
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import { useFailureToast } from 'kits/toasts/useFailureToast'
import { useEffect } from 'react'
import { useTranslate } from '~/_translate/useTranslate'
import { useRoomContext } from '~/_views/ChatView/ChatContext'
import { ChatInputContextProvider, useChatInputContext } from '~/_views/ChatView/Composer/ChatInputContext'
import { ChatTextInput } from '~/_views/ChatView/Composer/ChatTextInput'
import { type ChatMessage, useUpdateChatMessage } from '~/graphql/hooks/chat/chatHooksIndex'
import { footerInput } from './footerInput'

const Area = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.25rem',
  width: '100%',
  paddingTop: '0.125rem', // the row would cut off the upper edge of the focus ring
})
const Buttons = styled('div')(({ theme }) => ({
  display: 'flex',
  justifyContent: 'flex-end',
  color: theme.color.neutral[600],
  '& > :first-of-type': { color: readableInk(theme.color.primary, theme) },
}))

function EditorButtons() {
  const { disabled, sendMessage, cancel } = useChatInputContext()
  const save = useTranslate({ id: 'update_message', defaultText: 'Save changes' })
  const cancelLabel = useTranslate({ id: 'cancel', defaultText: 'Cancel' })
  return (
    <Buttons>
      <Icon
        icon={faCheck}
        label={save}
        disabled={disabled}
        onMouseDown={(event) => event.preventDefault()} // the text keeps the focus, and a phone its keyboard
        onClick={() => sendMessage()}
      />
      <Icon icon={faXmark} label={cancelLabel} onClick={cancel} />
    </Buttons>
  )
}

interface MessageEditorProps {
  message: ChatMessage
  /** Each brings the author back to the text. None yet: it was left half-written, and they may be writing elsewhere. */
  calls: number
  onClose: () => void
}

/** Changes the text of a message in its place. The focus goes on to the footer. */
export function MessageEditor({ message: { id, content, attachments }, calls, onClose }: MessageEditorProps) {
  const { roomId } = useRoomContext()
  const { updateChatMessage } = useUpdateChatMessage({ roomId, chatMessageId: id })
  const { tellFailure, takeBackFailure } = useFailureToast(`edit of message ${id}`)
  const area = usePassedFocus<HTMLDivElement>(footerInput)
  useEffect(() => {
    if (!calls) return // the chat opens where its members read on
    area.current!.querySelector<HTMLElement>('textarea, [contenteditable="true"]')?.focus()
    area.current!.scrollIntoView({ block: 'nearest' }) // a message at the end of the list has grown out of it
  }, [area, calls])

  const close = () => {
    takeBackFailure()
    onClose()
  }
  const save = async (html: string, isAll: () => boolean) => {
    takeBackFailure()
    try {
      await updateChatMessage({ content: html })
      takeBackFailure() // of an earlier text
      if (isAll()) onClose()
    } catch (failure) {
      tellFailure(failure)
    }
  }
  return (
    <Area ref={area}>
      <ChatInputContextProvider
        roomId={roomId}
        messageId={id}
        textContent={content}
        takesFocus={calls > 0}
        sendChatMessage={save}
        onClose={close}
        mayBeEmpty={!!attachments?.length}
      >
        <ChatTextInput />
        <EditorButtons />
      </ChatInputContextProvider>
    </Area>
  )
}
