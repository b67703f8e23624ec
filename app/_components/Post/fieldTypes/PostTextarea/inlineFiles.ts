import { inlineImageId } from 'kits/content/inlineImageId'
import { changeImages, NO_IMAGE } from 'kits/editor/imageAddresses'
import { isLocalAddress } from '~/_components/IconPicker/isLocalAddress'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'

/** An image that a text may show. */
export interface InlineFile {
  /** Of its upload; empty for what was stored before. */
  id: string
  /** Where the text shows it from until it is stored; empty for what was stored before. */
  blobUrl: string
  saved?: Attachment
  /** The member has given the upload up, or the file can't be read: the image leaves the text. */
  isCancelled?: boolean
}

/** The text as the editor shows it: each image from where it lies by now. */
export function replaceInlinePlaceholdersWithUrls(html: string, inlineFiles: InlineFile[]) {
  const byId = new Map(inlineFiles.map(({ saved }) => [saved?.id, saved?.url]))
  const byAddress = new Map(
    inlineFiles.map(({ blobUrl, saved, isCancelled }) => [blobUrl, isCancelled ? NO_IMAGE : saved?.url]),
  )
  return changeImages(html, (address) => {
    const id = inlineImageId(address)
    return (id === undefined ? byAddress.get(address) : byId.get(id)) ?? undefined
  })
}

/** Tells of an address in the editor's text which attachment lies there. */
export function attachmentIds(inlineFiles: InlineFile[]) {
  const ids = new Map<string | null, number>()
  for (const { blobUrl, saved } of inlineFiles) if (saved) ids.set(saved.url, saved.id).set(blobUrl, saved.id)
  return (address: string) => ids.get(address) ?? inlineImageId(address)
}

/** The text as it is stored: images of the post by their id, and none that only this device can show. */
export function replaceInlineImagesWithPlaceholders(html: string, inlineFiles: InlineFile[]) {
  const idOf = attachmentIds(inlineFiles)
  const cancelled = new Set(inlineFiles.flatMap(({ blobUrl, isCancelled }) => (isCancelled ? blobUrl : [])))
  return changeImages(html, (address) => {
    const id = idOf(address)
    if (id !== undefined) return `INLINE_IMAGE:${id}`
    return isLocalAddress(address) || cancelled.has(address) ? null : undefined
  })
}
