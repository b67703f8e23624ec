export type { IconDefinition } from './glyphs/IconDefinition'
export { Icon, type IconProps } from './Icon'
