import { useTranslate } from '~/_translate/useTranslate'
import { useChatInputContext } from './ChatInputContext'

/** What a composer's field shows while it is empty, and how it is called: beside an edit stands the field for new messages. */
export function useFieldTexts() {
  const { isEdit } = useChatInputContext()
  const placeholder = useTranslate({ id: 'type_your_message', defaultText: 'type your message...' })
  const edit = useTranslate({ id: 'edit_message', defaultText: 'Edit message' })
  return { placeholder, 'aria-label': isEdit ? edit : placeholder }
}
