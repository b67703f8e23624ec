/*
 * Text from the search field becomes a lower-case keyword after a pause, and the keyword becomes
 * the list of matching ids. An empty keyword means that no filter is active.
 */
import { useDebounce } from 'kits/react-tools/useDebounce'
import { useCallback, useMemo, useRef, useState } from 'react'
import type { MenuDocument, MenuItem } from '~/graphql/hooks/menu'
import { SHOW_ALL } from './fixOrderMenuItems'

/**
 * Stands outside the hook, so that the default for counts stays the same function and the memo
 * below holds between renders.
 */
const isLink = ({ __typename }: MenuItem) => __typename === 'Link'

/** Finds links, or what else counts, by a part of their label, among all that the server sent. */
export function useFilter(menuItems: MenuDocument['menuItems'], counts = isLink) {
  const inputRef = useRef<HTMLInputElement>(null)
  const [keyword, setKeyword] = useState('')
  const onChange = useDebounce((text?: string) => setKeyword((text ?? '').toLowerCase()), 500)

  const filteredItems = useMemo(() => {
    if (!keyword) return []
    const found = Object.values(menuItems).filter(counts)
    // The row that ends the search comes last, also when nothing matches. Items without a label
    // are passed over.
    return [...found.filter(({ value }) => value?.toLowerCase().includes(keyword)).map(({ id }) => id), SHOW_ALL]
  }, [keyword, menuItems, counts])

  const onFocus = useCallback(() => inputRef.current?.focus(), [])
  const onClear = useCallback(() => {
    // Text typed within the last 500 ms is still waiting; without this it would start the filter
    // again after the clearing.
    onChange.cancel()
    setKeyword('')
    // The keyword isn't written back to the field, so the field has to be emptied by hand.
    if (inputRef.current) inputRef.current.value = ''
  }, [onChange])

  return { onChange, filteredItems, active: keyword !== '', inputRef, onFocus, onClear }
}
