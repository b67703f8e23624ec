/** How the renderer learns what a link's room or post is called. */
export interface ContentLookups {
  useRoomHook?: (options: { roomId: number }) => { loading: boolean; data?: RoomName | null }
  usePostHook?: (options: { postId: number }) => { loading: boolean; data?: PostName | null }
  /** The tenant's host name: links to it stay within the client. */
  appDomainName?: string
  /** A PNG, whose copy of 15 px stands beside it. */
  appIconUrl?: string
}
interface RoomName {
  name?: string | null
  folders?: { id: number; name?: string | null }[] | null
}
interface PostName {
  content?: { title?: string | null } | null
}

/** What a click within the text does. */
export interface ContentClicks {
  /** Gets the mention as it stands in the text, with its "@" and the white space around it. */
  onInlineMentionClick?: (text: string) => void
  /** Gets the tag without its "#". */
  onHashtagClick?: (tag: string) => void
  onInternalLinkClick?: (link: { pathName: string; queryString: string }) => void
}

/** A file of the post or comment, which an image in its text can stand for. */
export interface InlineAttachment {
  id: number
  url: string
  /** The size of an image in its own pixels. */
  typeSpecificProps?: { width?: number; height?: number } | null
}

export interface ContentRendererOptions extends ContentLookups, ContentClicks {
  /** Stored HTML. */
  textContent?: string
  inlineAttachments?: InlineAttachment[]
  keepLinkStyle?: boolean
  /** Finds addresses in the text: `append` shows videos after it, `inline` in place of their address. */
  shouldEmbedLinks?: 'append' | 'inline'
  hideVimeoEmbeds?: boolean
  /** For markup that is sent elsewhere. */
  ssr?: boolean
}
