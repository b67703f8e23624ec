import { UnreadableField, useHeldBack } from 'kits/react-tools/HeldBack'
import { type RefObject, useEffect } from 'react'
import { useTranslate } from '~/_translate/useTranslate'
import { searches } from './untilNamed'

/**
 * Has who saves wait as long as a picker looks for what Enter has named. Where that may mean several, or nothing, the save
 * fails, and its member finds the list open in the field.
 */
export function useHeldName(isLookedFor: boolean, field: RefObject<HTMLInputElement | null>) {
  const reason = useTranslate({ id: 'choose_from_list', defaultText: 'Choose from the list what you mean.' })
  useHeldBack(() => field.current && searches.get(field.current))
  // biome-ignore lint/correctness/useExhaustiveDependencies: what the field says then counts
  useEffect(() => {
    const { current: input } = field
    if (!isLookedFor || !input) return
    let end = () => {}
    const search = new Promise<void>((resolve, reject) => {
      end = () => (input.isConnected && input.value ? reject(new UnreadableField(reason, input)) : resolve())
    })
    search.catch(() => {}) // of interest only to who waits for it
    searches.set(input, search)
    return () => {
      searches.delete(input)
      end()
    }
  }, [isLookedFor])
}
