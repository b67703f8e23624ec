import { type FocusEvent, useLayoutEffect, useRef } from 'react'
import { useDrawerContext } from '../DrawerContext'

const hasKeyboard = (sidebar: HTMLElement | null) => !!sidebar?.querySelector(':focus-visible')

/** Keeps the unlocked sidebar wide while the pointer is over it or the keyboard in it; a clicked link doesn't count. */
export function useSidebarExpansion() {
  const { isSidebarLocked, setSidebarExpanded } = useDrawerContext()!
  const ref = useRef<HTMLElement>(null)

  // Who unlocks it by the keyboard is still in it.
  useLayoutEffect(() => {
    if (!isSidebarLocked && hasKeyboard(ref.current)) setSidebarExpanded(true)
  }, [isSidebarLocked, setSidebarExpanded])

  return {
    ref,
    onMouseEnter: () => setSidebarExpanded(true),
    onMouseLeave: () => setSidebarExpanded(hasKeyboard(ref.current)),
    onFocus: () => hasKeyboard(ref.current) && setSidebarExpanded(true),
    onBlur({ currentTarget, relatedTarget }: FocusEvent<HTMLElement>) {
      if (!currentTarget.contains(relatedTarget)) setSidebarExpanded(currentTarget.matches(':hover'))
    },
  }
}
