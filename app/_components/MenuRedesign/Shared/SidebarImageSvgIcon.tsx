import { IconImageSvgPreview, type SvgIconRecord } from 'kits/icons/iconIndex'
import { useTheme } from 'kits/settings-theme/themeIndex'
import { memo } from 'react'

interface SidebarImageSvgIconProps {
  svgIcon?: SvgIconRecord | null
  /** Shown when there is no drawn icon. */
  imgSrc?: string
  /** The row has a label. */
  isExpanded: boolean
  isSelected?: boolean
}

/** The icon of a link. Without a background of its own it takes the colour of the row's other icons. */
export const SidebarImageSvgIcon = memo(function SidebarImageSvgIcon({
  svgIcon,
  imgSrc,
  isExpanded,
  isSelected = false,
}: SidebarImageSvgIconProps) {
  const { sidebar } = useTheme().color
  const loader = { loaderSize: isExpanded ? 24 : 32, hasDarkBackground: true }
  const { backgroundColor } = svgIcon ?? {}
  if (!svgIcon || (backgroundColor && backgroundColor !== sidebar))
    return <IconImageSvgPreview svgIcon={svgIcon} src={imgSrc} size={isExpanded ? 48 : 64} {...loader} />

  const color = isSelected ? 'var(--menu-selected-icon)' : 'var(--menu-icon)'
  return (
    <IconImageSvgPreview
      svgIcon={{ ...svgIcon, color, backgroundColor: 'transparent' }}
      size={isExpanded ? 80 : 96}
      {...loader}
    />
  )
})
