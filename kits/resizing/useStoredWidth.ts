import { clamp } from 'es-toolkit'
import type { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { useLocalStorage } from 'kits/settings-theme/useLocalStorage'

/** A width in px that the device remembers. Whatever it has stored, the width lies within the limits. */
export function useStoredWidth(key: LocalStorageKey, initial: number, [min, max]: readonly [number, number]) {
  const [stored, setWidth] = useLocalStorage<unknown>(key, initial)
  const width = typeof stored === 'number' ? clamp(stored, min, max) : initial
  return [width, setWidth as (width: number) => void] as const
}
