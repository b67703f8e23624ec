// A chunk of its own: the glyph loader comes with the first stored icon.
export { fetchCommonGlyphs } from './glyphs/useGlyph'
export { SvgIcon as default } from './SvgIcon'
