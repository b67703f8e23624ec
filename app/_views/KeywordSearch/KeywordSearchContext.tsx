import { withProvider } from 'kits/react-tools/withProvider'
import { createContext, type ReactNode, useContext, useEffect, useEffectEvent, useState } from 'react'
import { useKeywordSearch } from '~/graphql/hooks/search/query/useKeywordSearch'

type Search = ReturnType<typeof useKeywordSearch>

interface KeywordSearch
  extends Omit<Search, 'getKeywordSearchResults' | 'previous' | 'loadingRefetch' | 'refetchHeld'> {
  keyword: string
  /** The hits are those of the keyword before, until there are others: the list needn't go and come back with each pause. */
  isOutdated: boolean
  /** Asks the server, also for the present keyword. */
  onKeywordChange: (keyword: string) => void
}

const doNothing = async () => {}
const KeywordSearchContext = createContext<KeywordSearch>({
  keyword: '',
  data: [],
  isOutdated: false,
  question: undefined,
  loading: false,
  isOpening: false,
  loadingFetchMore: false,
  hasMore: false,
  error: undefined,
  fetchMore: doNothing,
  refetch: doNothing,
  onKeywordChange: doNothing,
})
export const useKeywordSearchContext = () => useContext(KeywordSearchContext)

/** What somebody looks for, and what the server has found. It begins with what is found by no keyword. */
export function KeywordSearchContextProvider({ children }: { children: ReactNode }) {
  const [keyword, setKeyword] = useState('')
  const { getKeywordSearchResults, previous, ...search } = useKeywordSearch()
  const isOutdated = !search.data && search.isOpening
  const data = isOutdated ? previous : search.data
  const ask = (wanted: string) => void getKeywordSearchResults(wanted).catch(() => {}) // `error` tells of it
  const begin = useEffectEvent(() => ask(''))
  useEffect(() => begin(), [])

  const onKeywordChange = (wanted: string) => {
    setKeyword(wanted)
    ask(wanted) // not in an effect: for a moment, what the last keyword has found would count for this one
  }
  return (
    <KeywordSearchContext value={{ ...search, data, isOutdated, keyword, onKeywordChange }}>
      {children}
    </KeywordSearchContext>
  )
}

export const withKeywordSearchContextProvider = withProvider(KeywordSearchContextProvider)
