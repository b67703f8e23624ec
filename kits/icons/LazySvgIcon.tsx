import { type ComponentType, lazy, Suspense } from 'react'
import { IconPlaceholder, type IconPlaceholderProps } from './IconPlaceholder'
import type { SvgIconProps } from './SvgIcon'

// An icon whose code doesn't come must not take the screen with it.
const SvgIconPreview = lazy<ComponentType<SvgIconProps>>(() =>
  import('./SvgIconPreview').catch(() => ({ default: IconPlaceholder })),
)

export interface LazySvgIconProps extends SvgIconProps, IconPlaceholderProps {
  /** Size of the placeholder shown while the code loads, in px. */
  loaderSize?: number
}

export const LazySvgIcon = ({ loaderSize, hasDarkBackground, ...icon }: LazySvgIconProps) => (
  <Suspense
    fallback={
      <IconPlaceholder size={loaderSize ?? icon.size} hasDarkBackground={hasDarkBackground} border={icon.border} />
    }
  >
    <SvgIconPreview {...icon} />
  </Suspense>
)
