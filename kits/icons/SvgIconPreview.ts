// A chunk of its own: the glyph loader comes with the first stored icon.
export { SvgIcon as default } from './SvgIcon'
