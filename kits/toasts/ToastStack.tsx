import { LOW_WINDOW } from 'kits/settings-theme/lowWindow'
import { styled, useTheme } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { useHeadBottom } from './useScreenHead'

const Column = styled('div')({
  position: 'fixed',
  zIndex: 1400,
  display: 'flex',
  width: 'max-content',
  maxWidth: 'calc(100vw - 1rem)',
  // the page stays usable between and beside the toasts
  pointerEvents: 'none',
  '--usual-bar': '3.5rem',
  [`@media ${LOW_WINDOW}`]: { '--usual-bar': '0.25rem' }, // no buttons stay in view there
})

const across = {
  left: { left: '1rem', alignItems: 'flex-start' },
  center: { left: '50%', translate: '-50%', alignItems: 'center' },
  right: { right: '1rem', alignItems: 'flex-end' },
} as const

type Vertical = 'top' | 'bottom'
export type ToastPlace = `${Vertical} ${keyof typeof across}`

interface ToastStackProps {
  place: ToastPlace
  /** One of them is: the others go along. */
  isBelowHead: boolean
  children: ReactNode
}

/** The toasts at one place of the window, the newest farthest from its edge. */
export function ToastStack({ place, isBelowHead, children }: ToastStackProps) {
  const [vertical, horizontal] = place.split(' ') as [Vertical, keyof typeof across]
  const bottom = useHeadBottom()
  const header = `${useTheme().dimensions.headerHeight} + env(safe-area-inset-top, 0px)`
  const head = isBelowHead ? `max(${header}, ${bottom}px)` : header
  const down = {
    top: { top: `calc(${head} + 0.5rem)`, flexDirection: 'column' },
    // above a bar of buttons at the window's edge: what has failed is tried again there. A higher bar sets the variable
    bottom: {
      bottom: 'calc(var(--bottom-bar, var(--usual-bar)) + env(safe-area-inset-bottom, 0px))',
      flexDirection: 'column-reverse',
    },
  } as const
  return <Column style={{ ...down[vertical], ...across[horizontal] }}>{children}</Column>
}
