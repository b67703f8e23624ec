import { useStore } from 'kits/react-tools/useStore'
import { LOW_WINDOW } from 'kits/settings-theme/lowWindow'
import { styled, useTheme } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useEffect, useRef } from 'react'
import { bottomBar } from './bottomBar'
import { useHeadBottom } from './useScreenHead'

const Column = styled('div')({
  position: 'fixed',
  zIndex: 1400,
  display: 'flex',
  width: 'max-content',
  maxWidth: 'calc(100vw - 1rem)',
  // the page stays usable between and beside the toasts
  pointerEvents: 'none',
  transition: 'opacity 0.2s',
  '&[data-covers-focus]': { opacity: 0.2 },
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

/** A screen or a pane, where the keyboard is led to begin. What can be used there stands within. */
const isArea = (element: HTMLElement) => element.tabIndex < 0 && !!element.querySelector('a, button')

/** Whether toasts lie over what the keyboard has come to. Areas that they cover in part stay in sight beside them. */
function coversFocus(stack: HTMLElement) {
  const focused = document.activeElement as HTMLElement | null
  if (!focused?.matches(':focus-visible') || stack.contains(focused) || isArea(focused)) return false
  const { left, top, width, height } = focused.getBoundingClientRect()
  const [x, y] = [left + width / 2, top + height / 2]
  return [...stack.children].some((toast) => {
    const place = toast.getBoundingClientRect()
    return x > place.left && x < place.right && y > place.top && y < place.bottom
  })
}

/** The toasts at one place of the window, the newest farthest from its edge. */
export function ToastStack({ place, isBelowHead, children }: ToastStackProps) {
  const [vertical, horizontal] = place.split(' ') as [Vertical, keyof typeof across]
  const bottom = useHeadBottom()
  const bar = useStore(bottomBar, ({ height }) => height)
  const header = `${useTheme().dimensions.headerHeight} + env(safe-area-inset-top, 0px)`
  const head = isBelowHead ? `max(${header}, ${bottom}px)` : header
  // A bar of buttons at the window's edge stays free: what has failed is tried again there. A higher one in a dialog sets the
  // variable `--bottom-bar`, which goes before that of the screen behind.
  const usualBar = bar !== undefined && { '--usual-bar': `calc(${bar}px - env(safe-area-inset-bottom, 0px))` }
  const foot = 'var(--bottom-bar, var(--usual-bar)) + env(safe-area-inset-bottom, 0px)'
  const down = {
    top: {
      top: `calc(${head} + 0.5rem)`,
      maxHeight: `calc(100% - (${head} + 0.5rem) - (${foot}))`,
      flexDirection: 'column',
    },
    bottom: { bottom: `calc(${foot})`, flexDirection: 'column-reverse' },
  } as const
  const stack = useRef<HTMLDivElement>(null)
  // also when another toast comes
  useEffect(() => {
    const column = stack.current!
    const fade = () => column.toggleAttribute('data-covers-focus', coversFocus(column))
    fade()
    document.addEventListener('focusin', fade)
    return () => document.removeEventListener('focusin', fade)
  })
  return (
    <Column ref={stack} style={{ ...usualBar, ...down[vertical], ...across[horizontal] }}>
      {children}
    </Column>
  )
}
