import { leadTo } from '~/_helpers/leadTo'

/**
 * For whoever goes no further while files are uploaded: leads the member to the one that has failed, or else to one that is
 * on its way. Finds whatever `UploadProgress` shows, images within texts too.
 */
export function showUnfinishedUpload(within: ParentNode = document) {
  const upload =
    within.querySelector<HTMLElement>('[data-upload=failed]') ?? within.querySelector<HTMLElement>('[data-upload]')
  if (upload) leadTo(upload, upload.querySelector('button') ?? upload)
}
