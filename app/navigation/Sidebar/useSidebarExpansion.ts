import { type FocusEvent, useLayoutEffect, useRef } from 'react'
import { useDrawerContext } from '../DrawerContext'

/** Keeps the unlocked sidebar wide while the pointer is over it or the keyboard in it; a clicked link doesn't count. */
export function useSidebarExpansion() {
  const { isSidebarLocked, setSidebarExpanded } = useDrawerContext()!
  const ref = useRef<HTMLElement>(null)
  const hasKeyboard = () => !!ref.current?.querySelector(':focus-visible')

  // Who unlocks it by the keyboard is still in it.
  useLayoutEffect(() => {
    if (!isSidebarLocked && ref.current?.querySelector(':focus-visible')) setSidebarExpanded(true)
  }, [isSidebarLocked, setSidebarExpanded])

  return {
    ref,
    onMouseEnter: () => setSidebarExpanded(true),
    onMouseLeave: () => setSidebarExpanded(hasKeyboard()),
    onFocus: () => hasKeyboard() && setSidebarExpanded(true),
    onBlur({ currentTarget, relatedTarget }: FocusEvent<HTMLElement>) {
      if (!currentTarget.contains(relatedTarget)) setSidebarExpanded(currentTarget.matches(':hover'))
    },
  }
}
