import type { Glyph } from './GlyphDrawing'

/** A glyph chosen in code, as `@fortawesome/free-solid-svg-icons/faTrash` and its neighbours export it. */
export interface IconDefinition {
  iconName: string
  icon: [width: number, height: number, ligatures: (string | number)[], unicode: string, path: string | string[]]
}

export const glyphOf = ({ icon: [width, height, , , path] }: IconDefinition): Glyph => [width, height, String(path)]
