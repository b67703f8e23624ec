import { debounce } from 'es-toolkit/function'
import { useLatest } from 'kits/react-tools/useLatest'
import { useEffect, useState } from 'react'
import { type MenuEntry, type MenuSources, menuEntries } from './menuEntries'
import { searchInOrder } from './searchInOrder'
import type { TriggerMatch, TriggerName } from './triggers'

interface FoundList {
  /** What it was searched by. */
  typed: string
  entries: MenuEntry[]
}

const hasWord = ({ words }: MenuEntry, start: string) =>
  words === undefined || ` ${words}`.toLowerCase().includes(` ${start.toLowerCase()}`)

/** The last list of each trigger. Those that the server answers are asked for at once, then when typing pauses. */
export function useMenuEntries(sources: MenuSources) {
  const latest = useLatest(sources)
  const [lists, setLists] = useState<Partial<Record<TriggerName, FoundList>>>({})
  const [searches] = useState(() => {
    const searchFor = (name: TriggerName) =>
      searchInOrder(
        async (typed) => {
          const entries = await menuEntries[name](typed, latest.current)
          return entries && { typed, entries }
        },
        (found: FoundList) => setLists((before) => ({ ...before, [name]: found })),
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
    /** Until the new list comes, those of the last one that fit: who presses Enter at once must not get another one. */
    entriesFor({ name, typed }: Pick<TriggerMatch, 'name' | 'typed'>) {
      const { entries = [], typed: searched } = lists[name] ?? {}
      return typed === searched ? entries : entries.filter((entry) => hasWord(entry, typed))
    },
    search: (name: TriggerName, typed: string) => void searches[name](typed),
    /** Members and tags found last show again at once; the rest would only be wrong. */
    forget: (name: TriggerName) =>
      name !== 'member' && name !== 'hashtag' && setLists((before) => ({ ...before, [name]: undefined })),
  }
}
