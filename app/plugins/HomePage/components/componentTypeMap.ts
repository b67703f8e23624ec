import type { ComponentType } from 'react'
import { FeaturedPostListPreview } from '../FeaturedPostListPreview'
import type { HomePageComponent, HomePageComponentType } from '../HomePageLayout'
import { BuilderContent } from './BuilderContent'
import { HomePageBanner } from './HomePageBanner'
import { RichTextContent } from './RichTextContent'
import { SidebarLinks } from './SidebarLinks'

/** How members see each component. */
export const componentTypeMap: Record<HomePageComponentType, ComponentType<HomePageComponent['props']>> = {
  banner: HomePageBanner,
  builderContent: BuilderContent,
  featuredPosts: FeaturedPostListPreview,
  richTextContent: RichTextContent,
  sidebarLinks: SidebarLinks,
}
