/** The path without its last segment, which names a post. */
export const pathOfList = (pathname: string) => pathname.replace(/\/[^/]*\/?$/, '')
