export interface Video {
  provider: 'youtube' | 'vimeo'
  id: string
  /** Opens a video that no list shows. */
  hash?: string
}

const youtubePath = /^\/(?:embed|shorts|live|v)\/([\w-]+)/
const vimeoPath =
  /^\/(?:video\/|channels\/[^/]+\/|groups\/[^/]+\/videos\/|(?:album|showcase)\/\d+\/video\/)?(\d+)(?:\/([\da-f]+))?\/?$/

/** The video that an address shows; nothing for other pages, and for providers whose players can't stand in a text. */
export function parseVideoAddress(address: string): Video | undefined {
  if (!URL.canParse(address)) return
  const { hostname, pathname, searchParams } = new URL(address)
  const host = hostname.replace(/^(www|m|music|player)\./, '')
  if (host === 'youtu.be' || host === 'youtube.com' || host === 'youtube-nocookie.com') {
    const id = host === 'youtu.be' ? pathname.split('/')[1] : (searchParams.get('v') ?? youtubePath.exec(pathname)?.[1])
    return id && /^[\w-]+$/.test(id) ? { provider: 'youtube', id } : undefined
  }
  const [, id, hash = searchParams.get('h') ?? undefined] = (host === 'vimeo.com' && vimeoPath.exec(pathname)) || []
  return id ? { provider: 'vimeo', id, hash } : undefined
}
