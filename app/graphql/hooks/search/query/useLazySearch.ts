/*
 * Runs typed searches on demand and keeps their results in component state. Each `search` makes
 * its own `Search` object and puts it into `current`; whatever comes back is shown only while that
 * object is still the current one. `fetchMore` goes on from the cursor stored on it, so it does
 * nothing before a first answer. Cached answers are evicted ahead of each search, so a new search
 * goes to the server even under "cache-first".
 */
import type { ErrorLike } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { isEqual } from 'es-toolkit/predicate'
import { useLatest } from 'kits/react-tools/useLatest'
import { useCallback, useRef, useState } from 'react'
import { mergeById } from '~/_helpers/mergeById'
import { serversWord } from '~/graphql/client/freshRecordLink'
import { secondTry } from '~/graphql/client/secondTryLink'
import type { SearchWithPaginationQuery, SearchWithPaginationQueryVariables } from '~/graphql/gql/generated'
import { SEARCH } from '~/graphql/gql/src/search/query/search'
import { useRetryOnReturn } from '~/graphql/polyfill/useRetryOnReturn'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import type { SearchEntityType } from '~/types/typesIndex'
import type { SearchEntity } from '../utils/SearchEntity'

interface LazySearchOptions {
  type: SearchEntityType
  /** Only what belongs to this room. */
  roomId?: number
  roomOwnersOnly?: boolean
  typeSpecificFilters?: Record<string, unknown>
  /** Nothing shows before all pages are there: for lists that are sorted here. */
  isWhole?: boolean
  fetchPolicy?: 'cache-first' | 'network-only' | 'no-cache'
}

type Answer = SearchWithPaginationQuery['searchWithPagination']
interface Search {
  input: SearchWithPaginationQueryVariables['input']
  cursor?: NonNullable<Answer>['cursor']
}

/**
 * One shared array: setting it again while it is already there causes no render, and `data` keeps
 * its identity.
 */
const nothing: SearchEntity[] = []
const context = { ...serversWord, ...secondTry }

/**
 * Compares type, room and filters with the text blanked on both sides. Without an earlier search
 * the other side is just `{ searchText: '' }`, which lacks the type, so the answer is false.
 */
const differOnlyInText = (one: Search, other?: Search) =>
  isEqual({ ...one.input, searchText: '' }, { ...other?.input, searchText: '' })

/**
 * Finds things by a typed text, page by page. What an earlier text has found stays until the answer comes: somebody may
 * be about to press it. The list belongs to the caller: a watched query would be asked again whenever another picker's
 * search empties the cache.
 */
export function useLazySearch({ fetchPolicy = 'cache-first', isWhole, ...options }: LazySearchOptions) {
  const client = useApolloClient()
  const { stringifyJSON } = useStringifyJSON()
  // `options` is a new object on each render. Reading it through a ref when a search starts keeps
  // `search` from changing with it.
  const latest = useLatest(options)
  /** The last search issued; the answers of earlier ones come too late to be shown. */
  const current = useRef<Search>(undefined)
  const [data, setData] = useState(nothing)
  const [hasMore, setHasMore] = useState(false)
  const [loading, setLoading] = useState(false)
  const [loadingFetchMore, setLoadingFetchMore] = useState(false)
  const [error, setError] = useState<ErrorLike>()

  const ask = useCallback(
    async (variables: SearchWithPaginationQueryVariables) => {
      const answer = await client.query({ query: SEARCH, variables, fetchPolicy, context })
      return answer.data as SearchWithPaginationQuery
    },
    [client, fetchPolicy],
  )
  const readNext = useCallback(
    async (own: Search) => {
      // Only the page number goes back to the server. The new cursor is stored on the search that
      // asked, so a newer search can't have its place moved by an older one.
      const { searchWithPagination: page } = await ask({ input: own.input, cursor: { page: own.cursor?.page } })
      own.cursor = page?.cursor
      return page?.results ?? nothing
    },
    [ask],
  )

  const search = useCallback(
    async (searchText: string) => {
      const { typeSpecificFilters, ...rest } = latest.current
      const input = { searchText, ...rest, typeSpecificFilters: stringifyJSON(typeSpecificFilters) }
      const own: Search = { input }
      const show = (results: SearchEntity[], failure?: ErrorLike) => {
        // An overtaken search must leave `loading` alone as well, since the newer one is still
        // waiting.
        if (own !== current.current) return
        setData(results)
        setHasMore(!!own.cursor?.hasMore)
        setError(failure)
        setLoading(false)
      }
      // Has to run before `current` is replaced. From "be" to "ben" the old results stay; with
      // another room or type they would be wrong, so they go at once.
      if (!differOnlyInText(own, current.current)) setData(nothing)
      current.current = own
      setHasMore(false)
      setLoading(true)
      // Without `args` this takes out the answers for all inputs, and `gc` then drops the records
      // that nothing refers to any more.
      client.cache.evict({ id: 'ROOT_QUERY', fieldName: 'searchWithPagination' })
      client.cache.gc()
      try {
        const found = await ask({ input })
        own.cursor = found.searchWithPagination?.cursor
        let results = found.searchWithPagination?.results ?? nothing
        // Three pages are gathered out of sight and shown once, after the third. A newer search
        // ends the loop early, and `show` then ignores what was gathered.
        while (isWhole && own.cursor?.hasMore && own === current.current)
          results = mergeById(results, await readNext(own))
        show(results)
        // The caller gets the first page only, even with `isWhole` or when overtaken; the merged
        // list is in `data`.
        return found
      } catch (failure) {
        show(nothing, failure as ErrorLike)
        throw failure
      }
    },
    [ask, readNext, isWhole, client, latest, stringifyJSON],
  )

  useRetryOnReturn(error, () => search(current.current?.input.searchText ?? '').catch(() => {})) // told by `error`

  const fetchMore = useCallback(async () => {
    const own = current.current
    if (!own?.cursor?.hasMore) return
    setLoadingFetchMore(true)
    try {
      const results = await readNext(own)
      // The list now belongs to a newer search, so this page must not be added to it.
      if (own !== current.current) return
      setHasMore(!!own.cursor.hasMore)
      setData((before) => mergeById(before, results))
    } finally {
      setLoadingFetchMore(false)
    }
  }, [readNext])

  return { search, fetchMore, data, hasMore, loading, loadingFetchMore, error }
}
