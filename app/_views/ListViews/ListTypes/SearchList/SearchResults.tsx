/*
 * Lists the hits of the current search page by page, with the state of the query taken from the
 * search view's context. When the search changes, the pane scrolls back to its top; when an open
 * post asks for the list again, the pages already held are fetched anew.
 */
import { useEffect } from 'react'
import { ResultRows } from '~/_components/ListItems/ResultRows'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { PagedList } from '~/_components/PagedList/PagedList'
import { useScrollContext } from '~/_components/ScrollAdjustableTabHeader'
import { useSearchContextState } from '~/_components/Search/SearchContext'
import { useSearchViewContextState } from '~/_views/ListViews/Context/SearchViewContext'
import { useRequestedRefetch } from '~/navigation/SplitPane'

/** What another search has found begins at its top. */
function useStartAtTop() {
  const { searchValue } = useSearchContextState()
  const { panel } = useScrollContext()
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is about the change alone
  useEffect(() => {
    // Runs on mount and on each new `searchValue`, which is listed as a trigger though the effect
    // doesn't read it. The panel may not be mounted yet, hence the check.
    if (panel.current) panel.current.scrollTop = 0
  }, [searchValue, panel])
}

/** What the search has found. */
export function SearchResults() {
  const { results, question, loading, isOpening, error, hasMore, fetchMore, loadingFetchMore, refetch, refetchHeld } =
    useSearchViewContextState()!
  useStartAtTop()
  // The rejection has to be caught here, or it would surface as an unhandled one. The pages held
  // are asked for together: with 60 rows from two pages, two requests go out and 60 rows remain.
  useRequestedRefetch(() => void refetchHeld().catch(() => {})) // told by `error`
  return (
    <PagedList
      {...{ question, loading, isOpening, error, hasMore, fetchMore, loadingFetchMore, refetch }}
      entries={results}
      loadingId="loading_search_results"
      whenEmpty={<NoItemsInList />}
      isPullable
      padded
    >
      <ResultRows results={results ?? []} />
    </PagedList>
  )
}
