import { useCallback } from 'react'
import { useSaveOpenState } from './useSaveOpenState'

/** Lets the server remember whether a category is open; what the sidebar shows is its own matter. */
export function useToggleCategoryOpenState({ id, isOpen }: { id: string; isOpen: boolean }) {
  const { save, loading, error } = useSaveOpenState()
  const toggle = useCallback(() => void save(id, isOpen), [save, id, isOpen])
  return { toggle, loading, error }
}
