/** An icon that an administrator designed, as the server stores it; callers also build partial ones. */
export interface SvgIconRecord {
  name?: string | null
  /** "regular", "solid", "light" or "dualTone". */
  type?: string | null
  color?: string | null
  /** The second tone of a dual-tone glyph. */
  secondaryColor?: string | null
  backgroundColor?: string | null
  spin?: boolean | null
}
