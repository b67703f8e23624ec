import { inlineImageId } from 'kits/content/inlineImageId'
import { changeImages } from 'kits/editor/imageAddresses'

/** The ids of the attachments that stand in a stored text, each once. */
export function findInlineImages(html: string): number[] {
  const ids = new Set<number>()
  if (html.includes('INLINE_IMAGE'))
    changeImages(html, (address) => {
      const id = inlineImageId(address)
      if (id !== undefined) ids.add(id)
      return undefined
    })
  return [...ids]
}

/** A stored text without an attachment. */
export const takeInlineImageOut = (html: string, id: number) =>
  changeImages(html, (address) => (inlineImageId(address) === id ? null : undefined))
