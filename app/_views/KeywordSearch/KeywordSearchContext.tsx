import { withProvider } from 'kits/react-tools/withProvider'
import { createContext, type ReactNode, useContext, useEffect, useEffectEvent, useState } from 'react'
import { useKeywordSearch } from '~/graphql/hooks/search/query/useKeywordSearch'
import { narrowHits } from './narrowHits'

type Search = ReturnType<typeof useKeywordSearch>

interface KeywordSearch extends Omit<Search, 'getKeywordSearchResults' | 'loadingRefetch' | 'refetchHeld'> {
  keyword: string
  /** Asks the server, also for the present keyword. */
  onKeywordChange: (keyword: string) => void
}

const doNothing = async () => {}
const KeywordSearchContext = createContext<KeywordSearch>({
  keyword: '',
  data: [],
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
  const { getKeywordSearchResults, ...search } = useKeywordSearch()
  const [earlier, setEarlier] = useState<Search['data']>()
  // The list needn't go and come back with every letter.
  const data = search.data ?? (search.isOpening && earlier ? narrowHits(earlier, keyword) : undefined)
  const ask = (wanted: string) => void getKeywordSearchResults(wanted).catch(() => {}) // `error` tells of it
  const begin = useEffectEvent(() => ask(''))
  useEffect(() => begin(), [])

  const onKeywordChange = (wanted: string) => {
    setKeyword(wanted)
    setEarlier(data)
    ask(wanted) // not in an effect: the earlier hits would be shown with the new keyword for a moment
  }
  return <KeywordSearchContext value={{ ...search, data, keyword, onKeywordChange }}>{children}</KeywordSearchContext>
}

export const withKeywordSearchContextProvider = withProvider(KeywordSearchContextProvider)
