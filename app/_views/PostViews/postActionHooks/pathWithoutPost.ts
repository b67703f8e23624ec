/** The path of the list that a post was opened from: a room may have the same id as the post. */
export function pathWithoutPost(pathname: string, postId: number) {
  const parts = pathname.split('/')
  const place = parts.lastIndexOf(`${postId}`)
  return parts.filter((_, index) => index !== place).join('/')
}
