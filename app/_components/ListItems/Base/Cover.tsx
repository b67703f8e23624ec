import { IconImageSvgPreview } from 'kits/icons/iconIndex'
import { readableInk, useTheme } from 'kits/settings-theme/themeIndex'
import { CoverIconType, iconTypeToIconNameMap } from './CoverIconType'

export interface CoverProps {
  coverUrl?: string | null
  /** A `CoverIconType`; others get the icon of a post. */
  type?: string | null
  selected?: boolean
  crop?: boolean
  /** In px. */
  size?: number
}

/** The square picture at the left of a row, or the icon of its kind. */
export function Cover({ coverUrl, type, selected = false, crop = true, size = 64 }: CoverProps) {
  const theme = useTheme()
  const { color } = theme
  const kind = type && Object.hasOwn(CoverIconType, type) ? (type as CoverIconType) : CoverIconType.post
  return (
    <IconImageSvgPreview
      src={coverUrl}
      border="square"
      size={2 * size}
      crop={crop}
      fallbackSvgIcon={{
        name: iconTypeToIconNameMap[kind],
        backgroundColor: selected ? color.derivedSecondary : color.neutral[50],
        color: selected ? color.derivedSecondaryText : readableInk(color.primary, theme).at(-1)!,
      }}
    />
  )
}
