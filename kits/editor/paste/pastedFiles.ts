export const isPicture = ({ type }: File) => type.startsWith('image/')

/**
 * The files among what was copied or dropped. A table or text may come with its own picture, which nobody means; a copied
 * picture comes with HTML that holds nothing else.
 */
export function pastedFiles(data: DataTransfer | null) {
  const files = [...(data?.files ?? [])]
  const html = files.length && data?.getData('text/html') // which may hold whole photos
  return html && new DOMParser().parseFromString(html, 'text/html').body.textContent!.trim() ? [] : files
}
