/*
 * Puts the file editor, whose code is loaded when it is first drawn, together with the post's
 * cover. The caller hands in the files and their handlers; what concerns the cover comes from its
 * context, and the placeholder depends on a plugin.
 */
import { ContentLoader } from 'kits/loaders/ContentLoader'
import { lazyPart } from 'kits/loaders/lazyPart'
import { useTranslate } from '~/_translate/useTranslate'
import { useSalesBoostPlugin } from '~/plugins/SalesBoost/useSalesBoostPlugin'
import type { FileAttachmentsAddEditModeProps } from '../fieldTypes/FileAttachments/FileAttachmentsAddEditMode'
import { usePostCoverContext } from '../PostCover/PostCoverContext'

// Who only reads posts needs no editor.
const FileAttachmentsAddEditMode = lazyPart(
  async () => ({
    default: (await import('../fieldTypes/FileAttachments/FileAttachmentsAddEditMode')).FileAttachmentsAddEditMode,
  }),
  <ContentLoader width="100%" height="5rem" />,
)

/** A list of the post's files, each picture of which may be its cover. */
export const PostFileAttachmentsAddEditMode = (
  props: Omit<FileAttachmentsAddEditModeProps, 'isCover' | 'onMakeCover' | 'placeholder'>,
) => {
  const { isSalesBoostPluginActive } = useSalesBoostPlugin()
  const addHeader = useTranslate({ id: 'add_a_header' })
  // Where no cover context is around, spreading undefined adds nothing, and the editor gets
  // neither `isCover` nor `onMakeCover`. The type leaves these out of the props, so that callers
  // don't pass them in vain.
  return (
    <FileAttachmentsAddEditMode
      {...props}
      {...usePostCoverContext()}
      placeholder={isSalesBoostPluginActive ? addHeader : undefined}
    />
  )
}
