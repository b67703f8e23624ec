/** The id of the attachment that an image of a stored text stands for by its address. */
export function inlineImageId(address = '') {
  const [, id] = /INLINE_IMAGE.*:(\d+)$/.exec(address) ?? []
  return id === undefined ? undefined : Number(id)
}
