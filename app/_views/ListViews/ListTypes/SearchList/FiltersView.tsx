/*
 * Lays out what a search can be narrowed by: the choice of a form, then the fields for it. The
 * chosen form, the options and the error from reading them come from the search view's context,
 * and a change goes back there as a number. If the forms can't be read, the failure shows below
 * the choice with a way to retry, and the fields stay in place.
 */
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { Select } from 'kits/form-controls/formControlsIndex'
import { cardShadow, styled } from 'kits/settings-theme/themeIndex'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { Translate } from '~/_translate/Translate'
import { useSearchViewContextState } from '~/_views/ListViews/Context/SearchViewContext'
import { AdditionalFilterOptions, SearchFields } from '~/_views/ListViews/ListFilterComponents/SearchFields'

const Card = styled('div')(({ theme }) => ({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 28rem)',
  gap: '1rem',
  marginBottom: '3rem', // clear of what floats over the pane's lower edge
  padding: '1rem',
  borderRadius: 6,
  background: theme.color.white,
  boxShadow: cardShadow(theme),
}))

/** What the search can be narrowed by. */
export function FiltersView() {
  const { formId, formOptions, formsError, refetchForms, onFormChange } = useSearchViewContextState()!
  // The id may come from an address whose form is deleted or not read yet. The select then gets an
  // empty value instead of one that its options lack.
  const isOffered = formOptions.some(({ value }) => value === formId)
  return (
    <ErrorBoundary>
      <Card>
        <Select
          label={<Translate id="filter_options" />}
          options={formOptions}
          value={isOffered ? formId : ''}
          onChange={({ target }) => onFormChange(Number(target.value))}
        />
        <ReadFailure error={formsError} onRetry={refetchForms} />
        <SearchFields />
        <AdditionalFilterOptions />
      </Card>
    </ErrorBoundary>
  )
}
