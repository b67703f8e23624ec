import type { InlineAttachment } from 'kits/content/ContentRendererOptions'
import type { AvatarUser } from 'kits/content/UserAvatar'

export interface DigestAttachment extends Omit<InlineAttachment, 'url'> {
  url?: string | null
  name?: string | null
  /** Stands in the text of the post. */
  inline?: boolean | null
  type?: string | null
  /** Shown as it is. */
  size?: string | number | null
}

/** What a digest needs of a post. */
export interface DigestPost {
  id: number
  content?: {
    title?: string | null
    /** The fields by their names. */
    form?: { body?: { value?: string | null } | null } | null
    attachments?: DigestAttachment[] | null
  } | null
  user?: AvatarUser | null
}
