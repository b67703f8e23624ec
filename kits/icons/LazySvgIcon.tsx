import { lazyPart } from 'kits/loaders/lazyPart'
import { IconPlaceholder, type IconPlaceholderProps } from './IconPlaceholder'
import type { SvgIconProps } from './SvgIcon'

export interface LazySvgIconProps extends SvgIconProps, IconPlaceholderProps {
  /** Size of the placeholder shown while the code loads, in px. */
  loaderSize?: number
}

export const LazySvgIcon = lazyPart<LazySvgIconProps>(
  async () => {
    const module = await import('./SvgIconPreview')
    await module.fetchCommonGlyphs()
    return module
  },
  ({ loaderSize, size, border, hasDarkBackground }) => (
    <IconPlaceholder size={loaderSize ?? size} hasDarkBackground={hasDarkBackground} border={border} />
  ),
  { isOptional: true },
)
