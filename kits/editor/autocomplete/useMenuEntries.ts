import { debounce } from 'es-toolkit/function'
import { useLatest } from 'kits/react-tools/useLatest'
import { useEffect, useState } from 'react'
import { type MenuEntry, type MenuSources, menuEntries } from './menuEntries'
import { searchInOrder } from './searchInOrder'
import type { TriggerName } from './triggers'

type Lists = Partial<Record<TriggerName, MenuEntry[]>>

/** The last list of each trigger. Those that the server answers are asked for at once, then when typing pauses. */
export function useMenuEntries(sources: MenuSources) {
  const latest = useLatest(sources)
  const [lists, setLists] = useState<Lists>({})
  const [searches] = useState(() => {
    const searchFor = (name: TriggerName) =>
      searchInOrder(
        (typed) => menuEntries[name](typed, latest.current),
        (entries: MenuEntry[]) => setLists((before) => ({ ...before, [name]: entries })),
      )
    const searchCalmly = (name: TriggerName) => debounce(searchFor(name), 500, { edges: ['leading', 'trailing'] })
    return {
      code: searchFor('code'),
      emoji: searchFor('emoji'),
      smiley: searchFor('smiley'),
      hashtag: searchCalmly('hashtag'),
      member: searchCalmly('member'),
    }
  })
  useEffect(
    () => () => {
      searches.hashtag.cancel()
      searches.member.cancel()
    },
    [searches],
  )
  return {
    lists,
    search: (name: TriggerName, typed: string) => void searches[name](typed),
    /** Members and tags found last show again at once; the rest would only be wrong. */
    forget: (name: TriggerName) =>
      name !== 'member' && name !== 'hashtag' && setLists((before) => ({ ...before, [name]: undefined })),
  }
}
