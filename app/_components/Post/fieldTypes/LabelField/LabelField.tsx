import { ReadOnlyField } from 'kits/form-controls/ReadOnlyField'
import { MessageHTMLContent } from '~/_components/HTMLContent/MessageHTMLContent'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import type { FieldComponentProps } from '../FieldComponentProps'

/** A heading or an instruction between the fields. */
export function LabelField({ label }: Pick<FieldComponentProps, 'label'>) {
  const isRead = usePostContextState(({ mode }) => mode === ModeTypes.view)
  const text = isRead ? label?.post : label?.input
  return text ? <ReadOnlyField label={<MessageHTMLContent textContent={text} />} /> : null
}
