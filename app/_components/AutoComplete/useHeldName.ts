import { UnreadableField, useHeldBack } from 'kits/react-tools/HeldBack'
import { type RefObject, useEffect, useRef } from 'react'
import { useTranslate } from '~/_translate/useTranslate'

/**
 * Has who saves wait as long as a picker looks for what Enter has named. Where that may mean several, or nothing, the save
 * fails, and its member finds the list open in the field.
 */
export function useHeldName(isLookedFor: boolean, field: RefObject<HTMLInputElement | null>) {
  const reason = useTranslate({ id: 'choose_from_list', defaultText: 'Choose from the list what you mean.' })
  const search = useRef<Promise<void>>(undefined)
  useHeldBack(() => search.current)
  // biome-ignore lint/correctness/useExhaustiveDependencies: what the field says then counts
  useEffect(() => {
    if (!isLookedFor) return
    let end = () => {}
    const ended = new Promise<void>((resolve, reject) => {
      end = () => {
        const { current: input } = field
        if (input?.isConnected && input.value) reject(new UnreadableField(reason, input))
        else resolve()
      }
    })
    ended.catch(() => {}) // of interest only to who waits for it
    search.current = ended
    return () => {
      search.current = undefined
      end()
    }
  }, [isLookedFor])
}
