import { findLocalFile } from 'kits/editor/localFiles'

const nameFor = (address: string, { type }: Blob) => {
  const [, own] = /^https?:.*\/([\w%.-]+\.\w+)(?:[?#]|$)/.exec(address) ?? []
  return own ?? `image.${/\/(\w+)/.exec(type)?.[1] ?? 'png'}`
}
const toFile = (address: string, content: Blob) =>
  content instanceof File ? content : new File([content], nameFor(address, content), { type: content.type })

/** The file of this device that an editor shows under the address. */
export function findImageFile(address: string) {
  const content = findLocalFile(address)
  return content && toFile(address, content)
}

/** An image from elsewhere; nothing where its server doesn't let others read it. */
export async function fetchImageFile(address: string) {
  try {
    // biome-ignore lint/style/noRestrictedGlobals: no key goes along
    const answer = await fetch(address)
    const content = await answer.blob()
    return answer.ok && content.type.startsWith('image/') ? toFile(address, content) : undefined
  } catch {
    return undefined
  }
}
