import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { SearchViewType } from '~/_components/Search/SearchContext'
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
  return (
    <ErrorBoundary>
      <ListContent>
        <ToggleContentView
          toggles={toggles}
          defaultSelected={toggles.findIndex(({ id }) => id === viewType)}
          onSelect={(index) => {
            if (!leadToUnreadable()) onToggleListType(toggles[index]!.id)
          }}
        />
      </ListContent>
    </ErrorBoundary>
  )
}
