import type { ComponentType } from 'react'
import { HomePageBanner } from '../components/HomePageBanner'
import { FeaturedPostListPreview } from '../FeaturedPostListPreview'
import type { HomePageComponentType } from '../HomePageLayout'
import { BuilderContent } from './items/BuilderContent'
import { RichTextContent } from './items/RichTextContent'
import { SidebarLinks } from './items/SidebarLinks'
import { type FramedItemProps, type ItemProps, withBuildComponentWrapper } from './withBuildComponentWrapper'

const FeaturedPosts = ({ maxCount }: ItemProps) => (
  <div inert>
    <FeaturedPostListPreview maxCount={maxCount || undefined} />
  </div>
)

/** How each component is composed. */
export const componentTypeMap: Record<HomePageComponentType, ComponentType<FramedItemProps>> = {
  banner: withBuildComponentWrapper(HomePageBanner),
  builderContent: BuilderContent,
  featuredPosts: withBuildComponentWrapper(FeaturedPosts),
  richTextContent: RichTextContent,
  sidebarLinks: SidebarLinks,
}
