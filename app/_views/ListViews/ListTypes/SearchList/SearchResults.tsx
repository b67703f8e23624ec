import { useSearchViewContextState } from '~/_views/ListViews/Context/SearchViewContext'
import { ResultRows } from '~/_views/ListViews/ListItems/ResultRows'
import { PagedList } from '~/_views/ListViews/PagedList/PagedList'
import { useRequestedRefetch } from '~/navigation/SplitPane'

/** What the search has found. That there is nothing, the empty list says. */
export function SearchResults() {
  const { results, loading, isOpening, error, hasMore, fetchMore, loadingFetchMore, refetch } =
    useSearchViewContextState()!
  useRequestedRefetch(() => void refetch().catch(() => {})) // told by `error`
  return (
    <PagedList
      {...{ loading, isOpening, error, hasMore, fetchMore, loadingFetchMore, refetch }}
      entries={results}
      loadingId="loading_search_results"
      whenEmpty={null}
      isPullable
      padded
    >
      <ResultRows results={results ?? []} />
    </PagedList>
  )
}
