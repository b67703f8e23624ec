import { useEffect } from 'react'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'

const ROWS_TO_SCROLL = 10

interface FilledList {
  options: SearchEntity[]
  value: SearchEntity[]
  suppressionList: string[]
  loading?: boolean
  fetchMore?: () => unknown
}

/** Chosen and suppressed options aren't in the list. Before too few are left to scroll, and so to page, this asks for more. */
export function useFilledList({ options, value, suppressionList, loading, fetchMore }: FilledList) {
  const hidden = new Set([...suppressionList, ...value.map(({ id }) => id)])
  const offered = options.filter(({ id }) => !hidden.has(id)).length
  const runsDry = !loading && offered < options.length && offered < ROWS_TO_SCROLL
  // biome-ignore lint/correctness/useExhaustiveDependencies: asks again only once the list has grown
  useEffect(() => {
    if (runsDry) Promise.resolve(fetchMore?.()).catch(() => {})
  }, [runsDry, options.length])
}
