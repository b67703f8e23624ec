import { useOnChange } from 'kits/react-tools/useOnChange'
import { Spoken } from 'kits/settings-theme/Spoken'
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react'
import { Translate } from '~/_translate/Translate'

/** Who goes on typing within it hears nothing of what they no longer look for. */
const PAUSE = 500

const none = { id: 'no_results' }
const all = {
  id: 'smart_results',
  defaultText: '%{smart_count} result |||| %{smart_count} results',
}
const firstOfThem = {
  id: 'smart_results_and_more',
  defaultText: '%{smart_count} result, more below |||| %{smart_count} results, more below',
}

/** What stands in the place of a list is no status of its own then, or members would hear of it twice. */
export const AreHitsSaid = createContext(false)

interface HitsProps {
  /** A keyword, or all that narrows the list; its order doesn't. Null while nothing is looked for, which needs no answer. */
  filter?: string | object | null
  entries: readonly unknown[] | undefined
  loading?: boolean
  error?: Error
  hasMore?: boolean
  /** Where they show. */
  children: ReactNode
}

/** Has screen readers say how many hits there are once a member has changed the filter, and not when the list opens. */
export function Hits({ filter, entries, loading = false, error, hasMore = false, children }: HitsProps) {
  const wanted = JSON.stringify(filter)
  const isKnown = !loading && !!entries && (entries.length > 0 || !(error || hasMore))
  const count = isKnown ? entries.length : undefined
  const [answer, setAnswer] = useState<'awaited' | 'said' | 'over'>()
  // what pages and news bring later is no answer, and members would come across a number that is old
  useOnChange(count, () => answer === 'said' && setAnswer('over'))
  useOnChange(wanted, (_, before) => before && setAnswer(filter === null ? 'over' : 'awaited'))
  // biome-ignore lint/correctness/useExhaustiveDependencies: each letter begins the pause anew
  useEffect(() => {
    if (answer !== 'awaited' || !isKnown) return
    const timer = setTimeout(() => setAnswer('said'), PAUSE)
    return () => clearTimeout(timer)
  }, [answer, isKnown, wanted])

  const words = count ? { ...(hasMore ? firstOfThem : all), extraProps: { smart_count: count } } : filter && none
  return (
    <AreHitsSaid value={useContext(AreHitsSaid) || !!answer}>
      {wanted && <Spoken role="status">{answer === 'said' && words && <Translate {...words} />}</Spoken>}
      {children}
    </AreHitsSaid>
  )
}
