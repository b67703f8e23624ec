import { pick } from 'es-toolkit/object'
import {
  createContext,
  type Dispatch,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useReducer,
} from 'react'
import { useSearchResults } from '~/graphql/hooks/search/query/useSearchResults'
import { DEFAULT_INITIAL_STATE, reducer, type SearchAction, SearchActionType, SearchViewType } from './searchState'
import { type SearchedForm, useSearchState } from './useSearchState'

const nothing = async () => {}

const noSearch = {
  state: DEFAULT_INITIAL_STATE,
  results: undefined as ReturnType<typeof useSearchResults>['data'],
  /** The search as one text, under which it can be followed. Undefined until its form has come. */
  searchValue: '' as string | undefined,
  /** The one that the search is narrowed to. */
  form: { loading: false, refetch: nothing } as SearchedForm,
  dispatch: (() =>
    console.warn('You need to enclose your Component with SearchContextProvider')) as Dispatch<SearchAction>,
  /** Shows the results. */
  onSearch: nothing as () => void,
  loading: false,
  isOpening: false,
  error: undefined as ReturnType<typeof useSearchResults>['error'],
  hasMore: false as boolean | undefined,
  fetchMore: nothing as () => Promise<unknown>,
  question: undefined as string | undefined,
  loadingFetchMore: false,
  refetch: nothing as () => Promise<unknown>,
  /** With the further pages. */
  refetchHeld: nothing as () => Promise<unknown>,
}
const Context = createContext(noSearch)

/** The advanced search: what is searched for, and what it finds while the results are on show. */
export const useSearchContextState = () => useContext(Context)

export function SearchContextProvider({ children }: { children: ReactNode }) {
  const { state, dispatch, searchValue, form } = useSearchState()
  const { getSearchResults, data: results, ...list } = useSearchResults()
  const isShown = state.viewType === SearchViewType.results
  useEffect(() => {
    // the list tells of a failure
    if (isShown && searchValue !== undefined) getSearchResults(searchValue).catch(() => {})
  }, [isShown, searchValue, getSearchResults])

  const onSearch = useCallback(
    () => dispatch({ type: SearchActionType.setListView, viewType: SearchViewType.results }),
    [dispatch],
  )
  // what is held was found by another search
  const awaited = searchValue === undefined && {
    results: undefined,
    isOpening: true,
    ...pick(form, ['loading', 'error', 'refetch']),
    refetchHeld: form.refetch,
  }
  const search = { state, searchValue, form, dispatch, onSearch, results, ...list }
  return <Context value={{ ...search, ...awaited }}>{children}</Context>
}

/** For filters that are only tried out: they search for nothing, and leave the address alone. */
export function SearchTrialProvider({ children }: { children: ReactNode }) {
  const [state, dispatch] = useReducer(reducer, DEFAULT_INITIAL_STATE)
  return <Context value={useMemo(() => ({ ...noSearch, state, dispatch }), [state])}>{children}</Context>
}
