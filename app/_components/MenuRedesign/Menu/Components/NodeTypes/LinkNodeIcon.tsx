import { SidebarImageSvgIcon } from '~/_components/MenuRedesign/Shared/SidebarImageSvgIcon'
import { LiveProfileIcon } from '~/_components/User'
import type { MenuItem } from '~/graphql/hooks/menu'
import { UnreadBubble } from './UnreadBubble'

interface LinkNodeIconProps extends Pick<MenuItem, 'id' | 'svgIcon' | 'iconUrl' | 'config'> {
  isExpanded: boolean
  isSelected: boolean
}

/** The icon of a link, or the member whom a conversation is with, under the number of unread posts. */
export const LinkNodeIcon = ({ id, svgIcon, iconUrl, config, isExpanded, isSelected }: LinkNodeIconProps) => (
  <span className="menu-link-icon">
    {config?.user ? (
      <LiveProfileIcon user={config.user} size={isExpanded ? 24 : 32} />
    ) : (
      <SidebarImageSvgIcon svgIcon={svgIcon} imgSrc={iconUrl} isExpanded={isExpanded} isSelected={isSelected} />
    )}
    <UnreadBubble id={id} />
  </span>
)
