import type { ImageHandler } from '~/_components/EmailEditor/mailDesigner'
import { uploadFile } from '~/_helpers/uploadFile'
import { ATTACHMENT_ENDPOINT, type Attachment } from '~/graphql/hooks/posts/mutations/startUpload'

/** Stores an image that was put into a design. The designer tells of a failure. */
export const uploadDesignImage: ImageHandler = async ({ attachments: [file] }, done) => {
  const { attachment, statusText } = await uploadFile<{ attachment?: Attachment; statusText?: string }>({
    file: file!,
    uploadRelativePath: ATTACHMENT_ENDPOINT,
    fileKey: 'attachment',
    onUploadProgress({ loaded, total }) {
      const progress = total ? Math.round((100 * loaded) / total) : 0
      if (progress !== 100) done({ progress }) // that comes with the address
    },
  })
  if (!attachment?.url) throw new Error(statusText)
  done({ progress: 100, url: attachment.url })
  return attachment.url
}
