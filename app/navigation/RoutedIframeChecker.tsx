import { useEffect } from 'react'
import { useLocation } from 'react-router'
import { useModal } from '~/_components/Modals/useModal'

/** Closes a framed page that was opened on another path. */
export function RoutedIframeChecker() {
  const { pathname } = useLocation()
  const { modalHasRoute, closeModal } = useModal()
  useEffect(() => {
    if (modalHasRoute && modalHasRoute !== pathname) closeModal()
  }, [pathname, modalHasRoute, closeModal])
  return null
}
