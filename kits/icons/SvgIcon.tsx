import { useTheme } from 'kits/settings-theme/themeIndex'
import { GlyphDrawing, type GlyphStyle } from './glyphs/GlyphDrawing'
import { glyphOf } from './glyphs/IconDefinition'
import { useGlyph } from './glyphs/useGlyph'
import { defaultIcon } from './Icon'
import { iconCorners } from './iconCorners'
import type { SvgIconRecord } from './SvgIconRecord'

const styles: string[] = ['regular', 'solid', 'light', 'dualTone'] satisfies GlyphStyle[]
const isStyle = (type: string): type is GlyphStyle => styles.includes(type)

export interface SvgIconProps {
  svgIcon: SvgIconRecord
  /** In px. */
  size?: number
  /** "square" for a rounded square, else a disc. */
  border?: string
}

/** A stored icon: its glyph on a coloured disc or square. */
export function SvgIcon({ svgIcon, size, border }: SvgIconProps) {
  const { neutral } = useTheme().color
  const type = svgIcon.type || 'regular'
  const glyph = useGlyph(isStyle(type) ? (svgIcon.name ?? '') : '')
  return (
    <span
      style={{
        display: 'flex',
        flex: 'none',
        alignItems: 'center',
        justifyContent: 'center',
        width: size ?? '8rem',
        height: size ?? '8rem',
        borderRadius: iconCorners(border),
        backgroundColor: svgIcon.backgroundColor || neutral[600],
        color: svgIcon.color || neutral[50],
      }}
    >
      <GlyphDrawing
        glyph={glyph ?? glyphOf(defaultIcon)}
        type={isStyle(type) ? type : 'regular'}
        secondaryColor={svgIcon.secondaryColor || neutral[100]}
        height={size === undefined ? '4rem' : size / 2}
        spin={!!svgIcon.spin}
      />
    </span>
  )
}
