import { GlyphDrawing } from 'kits/icons/glyphs/GlyphDrawing'
import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import { FontAwesomePicker, type FontAwesomePickerProps } from '~/_components/IconPicker/FontAwesomePicker'
import { useLikeIcons } from './useCustomLikeIconPlugin'

const Preview = styled('div')(({ theme, theme: { color } }) => ({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  width: '4rem',
  height: '4rem',
  marginBottom: '1rem',
  borderRadius: 6,
  background: color.neutral[50],
  color: readableInk(color.primary, theme),
}))

interface SimpleIconPickerProps extends Pick<FontAwesomePickerProps, 'onSelect'> {
  selectedIcon: string
}

/** Picks a like icon, and shows it as posts do that aren't liked yet. */
export function SimpleIconPicker({ selectedIcon, onSelect }: SimpleIconPickerProps) {
  const { likeIcon } = useLikeIcons(selectedIcon)
  return (
    <div>
      <Preview>
        <GlyphDrawing {...likeIcon} height="2rem" />
      </Preview>
      <FontAwesomePicker onSelect={onSelect} />
    </div>
  )
}
