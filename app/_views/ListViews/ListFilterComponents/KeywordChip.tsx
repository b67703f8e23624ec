import { KeywordBase } from '~/_components/Search/FilterChips/KeywordBase'
import { escapeValue } from '~/_helpers/location/searchValue'
import { useSearchViewContextState } from '~/_views/ListViews/Context/SearchViewContext'

/** The keyword of the search; a click leads to its field. */
export const KeywordChip = ({ keyword }: { keyword: string }) => (
  <KeywordBase keyword={escapeValue(keyword)} onClick={useSearchViewContextState()?.onFocusKeywordInput} />
)
