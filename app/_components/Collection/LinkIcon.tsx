import { IconImageSvgPreview, type IconImageSvgPreviewProps } from 'kits/icons/iconIndex'
import type { MenuItem } from '~/graphql/hooks/menu'

interface LinkIconProps extends Pick<MenuItem, 'iconName'>, Omit<IconImageSvgPreviewProps, 'src'> {
  iconUrl?: string | null
}

/** The icon of a link or a collection. Some that are older have only its name. */
export const LinkIcon = ({ iconUrl, svgIcon, iconName, size }: LinkIconProps) => (
  <IconImageSvgPreview
    src={iconUrl}
    svgIcon={svgIcon?.name ? svgIcon : iconName ? { name: iconName } : null}
    size={size}
  />
)
