export const isPicture = ({ type }: File) => type.startsWith('image/')

/**
 * The files among what was copied or dropped. A table or text may come with its own picture, which nobody means; a copied
 * picture comes with HTML that holds nothing else.
 */
export function pastedFiles(data: DataTransfer | null) {
  const html = data?.getData('text/html')
  if (html && new DOMParser().parseFromString(html, 'text/html').body.textContent!.trim()) return []
  return [...(data?.files ?? [])]
}
