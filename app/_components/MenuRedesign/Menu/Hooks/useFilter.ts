import { useDebounce } from 'kits/react-tools/useDebounce'
import { useCallback, useMemo, useRef, useState } from 'react'
import type { MenuDocument } from '~/graphql/hooks/menu'
import { SHOW_ALL } from './fixOrderMenuItems'

/** Finds links by a part of their label, among all that the server sent. */
export function useFilter(menuItems: MenuDocument['menuItems']) {
  const inputRef = useRef<HTMLInputElement>(null)
  const [keyword, setKeyword] = useState('')
  const onChange = useDebounce((text?: string) => setKeyword((text ?? '').toLowerCase()), 500)

  const filteredItems = useMemo(() => {
    if (!keyword) return []
    const links = Object.values(menuItems).filter(({ __typename }) => __typename === 'Link')
    return [...links.filter(({ value }) => value?.toLowerCase().includes(keyword)).map(({ id }) => id), SHOW_ALL]
  }, [keyword, menuItems])

  const onFocus = useCallback(() => inputRef.current?.focus(), [])
  const onClear = useCallback(() => {
    onChange.cancel()
    setKeyword('')
    if (inputRef.current) inputRef.current.value = ''
  }, [onChange])

  return { onChange, filteredItems, active: keyword !== '', inputRef, onFocus, onClear }
}
