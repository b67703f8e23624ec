import { useMemo } from 'react'
import type { MenuItem } from '../MenuDocument'
import { useMenu } from './useMenu'

/** Every link of the member's menu, those included that the sidebar leaves out. */
export function useAllMenuLinks() {
  const { loading, error, data: menu } = useMenu()
  const data = useMemo(() => {
    const menuLinks = Object.values(menu?.menuItems ?? {}).filter(({ __typename }) => __typename === 'Link')
    const menuLinksMap: Record<string, MenuItem> = Object.fromEntries(menuLinks.map((link) => [link.id, link]))
    return { menuLinks, menuLinksMap }
  }, [menu])
  return { loading, error, data }
}
