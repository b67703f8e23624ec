import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { Select } from 'kits/form-controls/formControlsIndex'
import { Translate } from '~/_translate/Translate'
import { useSearchViewContextState } from '~/_views/ListViews/Context/SearchViewContext'
import { Filters } from '../ListContent'

/** What the search can be narrowed by. */
export function FiltersView() {
  const { formId, formOptions, onFormChange } = useSearchViewContextState()!
  return (
    <ErrorBoundary>
      <Filters>
        <Select
          label={<Translate id="filter_options" />}
          options={formOptions}
          value={formId}
          onChange={({ target }) => onFormChange(Number(target.value))}
        />
      </Filters>
    </ErrorBoundary>
  )
}
