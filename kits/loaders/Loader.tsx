import { faCircleNotch } from '@fortawesome/free-solid-svg-icons/faCircleNotch'
import { GlyphDrawing } from 'kits/icons/glyphs/GlyphDrawing'
import { glyphOf } from 'kits/icons/glyphs/IconDefinition'
import { useText } from 'kits/settings-theme/failureText'
import { defaultNeutralPalette, styled, T6 } from 'kits/settings-theme/themeIndex'
import type { ComponentProps, ReactNode } from 'react'

type Placement = 'over' | 'padded' | 'flow'

const Row = styled('span', { shouldForwardProp: (name) => name !== 'placement' })<{ placement: Placement }>(
  ({ theme, placement }) => ({
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    gap: '0.5rem',
    // the client's first loader is drawn before any theme has come
    color: theme.color?.neutral[600] ?? defaultNeutralPalette[600],
    ...(placement === 'padded' && { padding: '1rem 0' }),
    ...(placement === 'over' && {
      position: 'absolute',
      top: '50%',
      left: '50%',
      transform: 'translate(-50%, -50%)',
      zIndex: 15,
    }),
  }),
)

export interface LoaderProps extends Omit<ComponentProps<typeof Row>, 'placement'> {
  /** In px; the glyph is half as high. */
  size?: number
  /** In the flow of the page instead of centred over its container. */
  isRelative?: boolean
  text?: ReactNode
  /** No space above and below a loader in the flow. */
  noPadding?: boolean
}

export function Loader({ size = 150, isRelative = false, text, noPadding = false, ...rest }: LoaderProps) {
  const loading = useText('loading', 'Loading...')
  return (
    <Row
      role="status"
      aria-label={text ? undefined : loading}
      placement={!isRelative ? 'over' : noPadding ? 'flow' : 'padded'}
      {...rest}
    >
      <GlyphDrawing glyph={glyphOf(faCircleNotch)} height={size / 2} spin />
      {text && <T6>{text}</T6>}
    </Row>
  )
}
