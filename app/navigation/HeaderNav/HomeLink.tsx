import { useHistory } from 'kits/router/AppRouter'
import type { MouseEvent } from 'react'
import { Link, type LinkProps } from 'react-router'
import { useDrawerContext } from '../DrawerContext'
import { routes } from '../routes'

/** Leads home, on a phone with an open right drawer only after a question. */
export function HomeLink(props: Omit<LinkProps, 'to' | 'onClick'>) {
  const history = useHistory()
  const { isMobile, isRightDrawerOpen, toggleSidebar, handleHeaderNavClickAction } = useDrawerContext()!
  const leave = (event: MouseEvent) => {
    toggleSidebar(false)(event)
    if (!isMobile || !isRightDrawerOpen) return
    event.preventDefault()
    handleHeaderNavClickAction(event, () => history.push(routes.home))
  }
  return <Link {...props} to={routes.home} onClick={leave} />
}
