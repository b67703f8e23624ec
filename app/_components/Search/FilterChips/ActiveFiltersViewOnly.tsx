import { Translate } from '~/_translate/Translate'
import { ChipRow } from './Chip'
import { FieldChip } from './FieldChip'
import { KeywordBase } from './KeywordBase'

interface ActiveFiltersViewOnlyProps {
  /** The name of the form. */
  selectedForm?: string
  keyword?: string
  /** Further filters by their labels. */
  [label: string]: unknown
}

/** The filters of a search that is only told about. */
export const ActiveFiltersViewOnly = ({ selectedForm, keyword, ...filters }: ActiveFiltersViewOnlyProps) => (
  <ChipRow>
    {keyword && <KeywordBase keyword={keyword} />}
    {selectedForm && (
      <FieldChip name="form_id_i" label={<Translate id="type" />} value={selectedForm} secondary hideRemove />
    )}
    {Object.entries(filters).map(
      ([label, value]) =>
        !!value && label !== 'Sort by' && <FieldChip key={label} name={label} label={label} value={value} hideRemove />,
    )}
  </ChipRow>
)
