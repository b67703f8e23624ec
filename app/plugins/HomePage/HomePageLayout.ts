import type { AppLinkEntry } from '~/_components/AppLinks/appLinkEntries'
import type { MailDesign } from '~/_components/EmailEditor/mailDesigner'
import type { Attachment } from '~/graphql/hooks/posts/mutations/startUpload'
import { enumeration } from '~/types/enumeration'

export const HomePageComponentType = enumeration(
  'banner',
  'builderContent',
  'featuredPosts',
  'richTextContent',
  'sidebarLinks',
)
export type HomePageComponentType = keyof typeof HomePageComponentType

export interface BuilderProps {
  designTemplate?: MailDesign
  /** What the designer has made of it. A design without it is new, or has been changed. */
  htmlTemplate?: string
}
export interface RichTextProps {
  /** Images stand in it as "INLINE_IMAGE:" and the id of their attachment. */
  textContent?: string
  inlineAttachments?: Attachment[]
}
export interface LinksProps {
  links?: AppLinkEntry[]
  /** How the row is justified, as CSS has it. */
  position?: string
}

export interface HomePageComponent {
  id: string
  /** One that the client doesn't know stays as it is. */
  type: string
  props: BuilderProps & RichTextProps & LinksProps & { maxCount?: number }
}

/** What a plugin keeps of a composed home page. */
export interface HomePageLayout {
  isNewDesign?: boolean
  /** With it, also with an empty one, the page stands on a card. */
  background?: { color?: string } | null
  content?: HomePageComponent[]
}
