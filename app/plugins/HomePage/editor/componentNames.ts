import type { HomePageComponentType } from '../HomePageLayout'

/** What administrators call the components, in the order in which they are offered. */
export const componentNames: Record<HomePageComponentType, string> = {
  banner: 'Site banner',
  builderContent: 'Site builder content',
  richTextContent: 'Rich text editor content',
  featuredPosts: 'Featured post',
  sidebarLinks: 'Site links',
}
