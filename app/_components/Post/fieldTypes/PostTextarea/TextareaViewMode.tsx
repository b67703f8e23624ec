import { TextBody } from 'kits/settings-theme/themeIndex'
import { useMemo } from 'react'
import { MessageHTMLContent } from '~/_components/HTMLContent/MessageHTMLContent'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import type { FieldComponentProps } from '../FieldComponentProps'
import { ViewLabel } from '../ViewLabel'

interface TextareaViewModeProps extends Pick<FieldComponentProps, 'label' | 'savedValue'> {
  /** Those that images of the text can stand for. */
  savedAttachments?: Attachment[]
}

/** A stored rich text for its readers. */
export function TextareaViewMode({ savedValue, label, savedAttachments }: TextareaViewModeProps) {
  const images = useMemo(() => savedAttachments?.map((file) => ({ ...file, url: file.url ?? '' })), [savedAttachments])
  if (!savedValue) return null
  return (
    <div>
      <ViewLabel>{label?.post}</ViewLabel>
      <TextBody as="div">
        <MessageHTMLContent textContent={savedValue} inlineAttachments={images} shouldEmbedLinks="inline" />
      </TextBody>
    </div>
  )
}
