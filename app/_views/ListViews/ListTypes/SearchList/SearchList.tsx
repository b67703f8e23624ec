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
  const show = (viewType: SearchViewType) => {
    if (!leadToUnreadable()) onToggleListType(viewType)
  }
  const toggles = [
    {
      id: SearchViewType.filters,
      label: <Translate id="filters" />,
      component: <FiltersView />,
      onClick: show,
    },
    {
      id: SearchViewType.results,
      label: <Translate id="results" />,
      component: <ResultsView />,
      onClick: show,
    },
  ]
  return (
    <ErrorBoundary>
      <ListContent>
        <ToggleContentView
          toggles={toggles}
          defaultSelected={toggles.findIndex(({ id }) => id === viewType)}
          mayLeave={() => !leadToUnreadable()}
        />
      </ListContent>
    </ErrorBoundary>
  )
}
