/**
 * Types the modules that the plugin generates, which exist only during a build.
 */
declare module 'virtual:glyphs' {
  const shards: (() => Promise<{ default: Record<string, import('./GlyphDrawing').Glyph> }>)[]
  export default shards
}
declare module 'virtual:glyph-names' {
  const names: string[]
  export default names
}
