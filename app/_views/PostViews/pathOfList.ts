/** The path without its last segment, which names a post. The search is the list of its hits, whatever they are. */
export const pathOfList = (pathname: string) =>
  pathname.replace(/\/[^/]*\/?$/, '').replace(/^\/search\/posts$/, '/search')
