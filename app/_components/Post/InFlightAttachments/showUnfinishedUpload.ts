/**
 * For whoever goes no further while files are uploaded: leads the member to the one that has failed, or else to one that is
 * on its way. Finds whatever `UploadProgress` shows, images within texts too.
 */
export function showUnfinishedUpload(within: ParentNode = document) {
  const upload =
    within.querySelector<HTMLElement>('[data-upload=failed]') ?? within.querySelector<HTMLElement>('[data-upload]')
  if (!upload) return
  const isCalm = matchMedia('(prefers-reduced-motion: reduce)').matches
  const next = upload.querySelector('button') ?? upload
  next.focus({ preventScroll: true })
  upload.scrollIntoView({ behavior: isCalm ? 'instant' : 'smooth', block: 'center' })
}
