/*
 * Switches the search pane between its filters and its results. Which of them shows is kept in the
 * search view's context, while the results and their state come from the search context. Before a
 * switch takes effect, a field whose text can't be read may claim the focus and hold it back.
 */
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { Hits } from '~/_components/PagedList/Hits'
import { BY_RELEVANCE, SearchViewType, useSearchContextState } from '~/_components/Search/SearchContext'
import { ToggleContentView } from '~/_components/Toggles/ToggleContentView'
import { useLeadToUnreadable } from '~/_helpers/useLeadToUnreadable'
import { Translate } from '~/_translate/Translate'
import { useSearchViewContextState } from '~/_views/ListViews/Context/SearchViewContext'
import { ListContent } from '../ListContent'
import { FiltersView } from './FiltersView'
import { ResultsView } from './ResultsView'

/** What is searched by, or what that has found. */
export function SearchList() {
  const { viewType, onToggleListType } = useSearchViewContextState()!
  const { searchValue, results, loading, error, hasMore } = useSearchContextState()
  // Left undefined while the filters show, so `Hits` has no entries to go by until the results are
  // in view.
  const entries = viewType === SearchViewType.results ? results : undefined
  const leadToUnreadable = useLeadToUnreadable()
  const toggles = [
    {
      id: SearchViewType.filters,
      label: <Translate id="filters" />,
      component: <FiltersView />,
    },
    {
      id: SearchViewType.results,
      label: <Translate id="results" />,
      component: <ResultsView />,
    },
  ]
  // The filter goes without `BY_RELEVANCE`, so two searches that differ only in that part count as
  // the same filter for `Hits`.
  return (
    <ErrorBoundary>
      <ListContent>
        {/* here, since the results only come when what they are searched by has been changed */}
        <Hits filter={searchValue?.replace(BY_RELEVANCE, '')} {...{ entries, loading, error, hasMore }}>
          <ToggleContentView
            toggles={toggles}
            defaultSelected={toggles.findIndex(({ id }) => id === viewType)}
            onSelect={(index) => {
              // A true return means that the member was led to an unreadable field, so the view
              // stays as it is. A date such as 31/12/2026 in "From" thus keeps the results from
              // opening.
              if (!leadToUnreadable()) onToggleListType(toggles[index]!.id)
            }}
          />
        </Hits>
      </ListContent>
    </ErrorBoundary>
  )
}
