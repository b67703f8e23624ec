import { useId } from 'react'
import './glyphs.css'

/** Width and height of the drawing, the filled shape and, for the few that have one, the outlined shape. */
export type Glyph = readonly [width: number, height: number, filled: string, outlined?: string]
export type GlyphStyle = 'solid' | 'regular' | 'light' | 'dualTone'

const lineWidth = { regular: 36, light: 18, dualTone: 26 }

export interface GlyphDrawingProps {
  glyph: Glyph
  type?: GlyphStyle
  /** The second tone of a dual-tone glyph; the first is the text colour. */
  secondaryColor?: string
  spin?: boolean
  /** Any CSS length; by default the height of the text. */
  height?: string | number
}

/** Only the filled shape exists for every glyph: the other styles draw a line along its inner edge. */
export function GlyphDrawing({ glyph, type = 'solid', secondaryColor, spin, height = '1em' }: GlyphDrawingProps) {
  const [width, fullHeight, filled, outlined] = glyph
  const edge = useId()
  const whole = type === 'solid' ? filled : type === 'regular' ? outlined : undefined
  return (
    <svg
      className={spin ? 'glyph glyph-spin' : 'glyph'}
      viewBox={`0 0 ${width} ${fullHeight}`}
      style={{ height }}
      aria-hidden="true"
    >
      {whole || type === 'solid' ? (
        <path d={whole} />
      ) : (
        <>
          <clipPath id={edge}>
            <path d={filled} />
          </clipPath>
          {type === 'dualTone' && <path d={filled} fill={secondaryColor} />}
          <path
            d={filled}
            clipPath={`url(#${edge})`}
            fill="none"
            stroke="currentColor"
            strokeWidth={2 * lineWidth[type]}
          />
        </>
      )}
    </svg>
  )
}
