import { TextBody } from 'kits/settings-theme/themeIndex'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import type { FieldComponentProps } from '../FieldComponentProps'
import { ViewLabel } from '../ViewLabel'
import { StoredText } from './StoredText'

interface TextareaViewModeProps extends Pick<FieldComponentProps<unknown, string | null>, 'label' | 'savedValue'> {
  /** Those that images of the text can stand for. */
  savedAttachments?: Attachment[]
}

/** A stored rich text for its readers. */
export const TextareaViewMode = ({ savedValue, label, savedAttachments }: TextareaViewModeProps) =>
  savedValue ? (
    <div>
      <ViewLabel>{label?.post}</ViewLabel>
      <TextBody as="div">
        <StoredText text={savedValue} attachments={savedAttachments} />
      </TextBody>
    </div>
  ) : null
