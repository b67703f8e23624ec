import { ReadOnlyField } from 'kits/form-controls/ReadOnlyField'
import { styled } from 'kits/settings-theme/themeIndex'
import { MessageHTMLContent } from '~/_components/HTMLContent/MessageHTMLContent'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import type { FieldComponentProps } from '../FieldComponentProps'

const Text = styled(ReadOnlyField)({ marginBottom: 0 })

/** A heading or an instruction between the fields. */
export function LabelField({ label }: Pick<FieldComponentProps, 'label'>) {
  const isRead = usePostContextState(({ mode }) => mode === ModeTypes.view)
  const text = isRead ? label?.post : label?.input
  return text ? <Text label={<MessageHTMLContent textContent={text} />} /> : null
}
