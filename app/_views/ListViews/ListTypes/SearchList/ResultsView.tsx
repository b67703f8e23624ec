/*
 * Shows the active filters of a search and its results, under two toggles for the order. Both
 * toggles render the same `SearchResults`; what differs is the sort type, which a click changes
 * through the search view's context. The results thus come from shared state, not from the toggle
 * that is selected.
 */
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { SearchSortType } from '~/_components/Search/SearchContext'
import { ToggleContentView } from '~/_components/Toggles/ToggleContentView'
import { Translate } from '~/_translate/Translate'
import { useSearchViewContextState } from '~/_views/ListViews/Context/SearchViewContext'
import { SearchActiveFilters } from '~/_views/ListViews/ListFilterComponents'
import { Filters } from '../ListContent'
import { SearchResults } from './SearchResults'

const Heading = styled(T6)(({ theme: { color } }) => ({ color: color.neutral[500] }))

/** What the search has found, and by what. */
export function ResultsView() {
  // The assertion holds only beneath the provider of the search view.
  const { sortType, onSortByClick } = useSearchViewContextState()!
  const toggles = [
    {
      id: SearchSortType.relevant,
      label: <Translate id="most_relevant" />,
      component: <SearchResults />,
      onClick: onSortByClick,
    },
    {
      id: SearchSortType.recent,
      label: <Translate id="most_recent" />,
      component: <SearchResults />,
      onClick: onSortByClick,
    },
  ]
  // The toggle to start with is found by the current sort type, so the ids above must be values of
  // that type; for another one `findIndex` gives -1.
  return (
    <ErrorBoundary>
      <Filters>
        <Heading as="h2">
          <Translate id="results" />
        </Heading>
        <SearchActiveFilters />
        <ToggleContentView toggles={toggles} defaultSelected={toggles.findIndex(({ id }) => id === sortType)} />
      </Filters>
    </ErrorBoundary>
  )
}
