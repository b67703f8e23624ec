import { styled, T4 } from 'kits/settings-theme/themeIndex'

const withoutLook = {
  shouldForwardProp: (name: string) => !['sx', 'depth', 'secondary', 'outlined', 'noPadding'].includes(name),
}

interface BoxLook {
  depth: number
  secondary?: boolean
  outlined: boolean
}

export const Box = styled(
  'div',
  withoutLook,
)<BoxLook>(({ theme, depth, secondary, outlined }) => ({
  // each modal stands a little lower than the one below it
  position: 'absolute',
  top: `${5 + depth}rem`,
  left: 0,
  right: 0,
  display: 'flex',
  flexDirection: 'column',
  boxSizing: 'border-box',
  width: 'fit-content',
  maxWidth: 'calc(100vw - 1rem)',
  maxHeight: `calc(100dvh - ${6 + depth}rem)`,
  margin: '0 auto',
  borderRadius: 6,
  outline: outlined ? '1px solid #ffffff' : 0,
  background: secondary ? theme.color.neutral[50] : theme.color.white,
  boxShadow: theme.shadow.big,
  color: theme.color.neutral[600],
}))

/** The part that scrolls when the window is too low. */
export const Content = styled(
  'div',
  withoutLook,
)<{ noPadding?: boolean }>(({ noPadding }) => ({
  minHeight: 0,
  overflow: 'auto',
  isolation: 'isolate', // a bar that stays on top of the body would cover the close button
  borderRadius: 'inherit',
  padding: 'var(--dialog-padding)',
  '--dialog-padding': noPadding ? '0px' : '1rem', // buttons that stay at the end of the body cover it
  // without a title the body itself keeps clear of the close button
  '[data-close] + &': { paddingTop: noPadding ? 0 : '3rem' },
}))

export const Title = styled(T4)({ padding: '1rem 1rem 0', '[data-close] + &': { paddingRight: '3.25rem' } })

export const FullScreen = styled('div')(({ theme }) => ({
  position: 'absolute',
  inset: 0,
  overflow: 'auto',
  outline: 0,
  background: theme.color.white,
  color: theme.color.neutral[600],
}))
