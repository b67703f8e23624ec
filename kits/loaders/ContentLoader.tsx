/*
 * Draws a grey shape with a band of light sweeping across it, announced to screen readers as an
 * image named by the loading text.
 */
import { keyframes } from '@emotion/react'
import { useText } from 'kits/settings-theme/failureText'
import { styled } from 'kits/settings-theme/themeIndex'
import { appearLate } from './appearLate'

/**
 * Percentages refer to the band, which is as wide as the shape: it starts just outside the left
 * edge and ends just outside the right one.
 */
const sweep = keyframes({ from: { transform: 'translateX(-100%)' }, to: { transform: 'translateX(100%)' } })

interface ShapeProps {
  secondary: boolean
  round: boolean
}

/**
 * Both props only choose styles, so they are kept off the span in the DOM.
 */
const Shape = styled('span', { shouldForwardProp: (name) => name !== 'secondary' && name !== 'round' })<ShapeProps>(
  ({ theme, secondary, round }) => {
    // Shades of the neutral palette: the still surface first, then the lighter band.
    const [base, highlight] = secondary ? ([500, 300] as const) : ([200, 50] as const)
    return {
      ...appearLate,
      position: 'relative',
      display: 'block',
      overflow: 'hidden',
      borderRadius: round ? '100%' : 6,
      backgroundColor: theme.color.neutral[base],
      '&::after': {
        content: '""',
        position: 'absolute',
        inset: 0,
        background: `linear-gradient(90deg, transparent, ${theme.color.neutral[highlight]}, transparent)`,
        animation: `${sweep} 1.2s linear infinite`,
        '@media (prefers-reduced-motion: reduce)': { animation: 'none', opacity: 0 },
      },
    }
  },
)

/** Skeletons keep their size when the text grows: 16 px for each rem. */
const toPixels = (length: string) =>
  length.endsWith('rem') && !Number.isNaN(Number(length.slice(0, -3)))
    ? `${16 * Number(length.slice(0, -3))}px`
    : length

export interface ContentLoaderProps {
  /**
   * Any CSS length. '0.875rem' becomes 14px, while '50%' and 'min(13rem, 60%)' pass through
   * unchanged.
   */
  width?: string
  height?: string
  /** For dark backgrounds. */
  secondary?: boolean
  round?: boolean
  className?: string
}

/** Stands where a text or a picture will appear. */
export const ContentLoader = ({
  width = '13rem',
  height = '1rem',
  secondary = false,
  round = false,
  className,
}: ContentLoaderProps) => (
  <Shape
    role="img"
    aria-label={useText('loading', 'Loading...')}
    className={className}
    secondary={secondary}
    round={round}
    style={{ width: toPixels(width), height: toPixels(height) }}
  />
)
