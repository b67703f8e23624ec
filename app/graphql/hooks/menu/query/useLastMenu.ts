import { useState } from 'react'
import { hasContent, type MenuDocument } from '../MenuDocument'
import { useMenu } from './useMenu'

/** `menu` is the last one that had something in it: after a failed or empty answer it stays as it was. */
export function useLastMenu() {
  const query = useMenu()
  const { data } = query
  const [menu, setMenu] = useState<MenuDocument>()
  if (data !== menu && hasContent(data)) setMenu(data)
  return { ...query, menu }
}
