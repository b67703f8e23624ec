import { useOnChange } from 'kits/react-tools/useOnChange'
import { Spoken } from 'kits/settings-theme/Spoken'
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react'
import { Translate } from '~/_translate/Translate'

/** Who goes on typing within it hears nothing of what they no longer look for. */
const PAUSE = 500

const all = {
  id: 'smart_results',
  defaultText: '%{smart_count} result |||| %{smart_count} results',
}
const firstOfThem = {
  id: 'smart_results_and_more',
  defaultText: '%{smart_count} result, more below |||| %{smart_count} results, more below',
}

interface HitCountProps {
  /** Undefined while they are on their way, also for a reload or a further page. */
  count: number | undefined
  hasMore: boolean
  isFiltered: boolean
}

/** Stands for one filter, and speaks once: pages and news that come later are no answer to it. */
function HitCount({ count, hasMore, isFiltered }: HitCountProps) {
  const [stage, setStage] = useState<'awaited' | 'said' | 'over'>('awaited')
  const isFound = !!count || (count === 0 && !hasMore)
  useEffect(() => {
    if (!isFound) return
    const timer = setTimeout(() => setStage((stage) => (stage === 'awaited' ? 'said' : stage)), PAUSE)
    return () => clearTimeout(timer)
  }, [isFound])
  useOnChange(count, () => stage === 'said' && setStage('over')) // or members would come across a number that is old

  if (stage !== 'said') return null
  if (!count) return isFiltered && <Translate id="no_results" />
  return <Translate {...(hasMore ? firstOfThem : all)} extraProps={{ smart_count: count }} />
}

/** What stands in the place of a list is no status of its own then, or members would hear of it twice. */
export const AreHitsSaid = createContext(false)

interface HitsProps {
  /** A keyword, or all that narrows the list; its order doesn't. Null while nothing is looked for, which needs no answer. */
  filter?: string | object | null
  entries: readonly unknown[] | undefined
  loading: boolean
  error?: Error
  hasMore?: boolean
  /** Where they show. */
  children: ReactNode
}

/** Has screen readers say how many hits there are once a member has changed the filter, and not when the list opens. */
export function Hits({ filter, entries, loading, error, hasMore = false, children }: HitsProps) {
  const wanted = JSON.stringify(filter)
  const [isSought, setIsSought] = useState(false)
  useOnChange(wanted, (_, before) => before && setIsSought(true))
  const isKnown = !loading && !(error && !entries?.length)
  const hits = { count: isKnown ? entries?.length : undefined, hasMore, isFiltered: !!filter }
  return (
    <AreHitsSaid value={useContext(AreHitsSaid) || isSought}>
      {wanted && <Spoken role="status">{isSought && filter !== null && <HitCount key={wanted} {...hits} />}</Spoken>}
      {children}
    </AreHitsSaid>
  )
}
