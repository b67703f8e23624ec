/*
 * Uploads the first attachment of an image request, reports its progress through done and returns
 * the address of the stored image. A failure is thrown, and the caller has to turn it into words.
 */
import type { ImageHandler } from '~/_components/EmailEditor/mailDesigner'
import { uploadFile } from '~/_helpers/uploadFile'
import { createServerFailure } from '~/graphql/client/failurePhrase'
import { ATTACHMENT_ENDPOINT, type Attachment } from '~/graphql/hooks/posts/mutations/startUpload'

/** Stores an image that was put into a design. */
export async function uploadDesignImage(...[{ attachments }, done]: Parameters<ImageHandler>) {
  const { attachment, statusText } = await uploadFile<{ attachment?: Attachment; statusText?: string }>({
    file: attachments[0]!,
    uploadRelativePath: ATTACHMENT_ENDPOINT,
    fileKey: 'attachment',
    onUploadProgress({ loaded, total }) {
      // Without a known total the progress stays 0. 994 of 1000 bytes give 99, while 996 round to
      // 100 and aren't reported here.
      const progress = total ? Math.round((100 * loaded) / total) : 0
      if (progress !== 100) done({ progress }) // that comes with the address
    },
  })
  if (!attachment?.url) throw statusText ? new Error(statusText) : createServerFailure()
  done({ progress: 100, url: attachment.url })
  return attachment.url
}
