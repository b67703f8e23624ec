/*
 * Adapts the generic TilePicker to counted fields. Fields are wrapped as search entities on the
 * way in and unwrapped through typeSpecificProps on the way out, so the parent deals in plain
 * fields only. It holds no state: the parent must feed the changed list back as chosen. The
 * default export is what the lazy import in the edit mode relies on.
 */
import { TilePicker } from '~/_components/Sorting/TilePicker'
import { Translate } from '~/_translate/Translate'
import type { CountedField } from '~/graphql/hooks/dashboards/query/useHelpDeskDashboardCustomMapsSettings'
import { getValueSearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { TicketCountMapPlaceholder } from './TicketCountMapPlaceholder'

interface CustomFieldsMapAutocompleteProps {
  availableOptions: CountedField[]
  /**
   * The order counts, since the tiles are laid out and reported back in it.
   */
  chosen: CountedField[]
  onChange: (fields: CountedField[]) => void
}

/** The chosen fields as cards, which are put in order, and a picker of all. */
export default function CustomFieldsMapAutocomplete({
  availableOptions,
  chosen,
  onChange,
}: CustomFieldsMapAutocompleteProps) {
  return (
    <TilePicker
      label={<Translate id="custom_fields_map_autocomplete_label" />}
      options={availableOptions.map(getValueSearchEntity)}
      chosen={chosen.map(getValueSearchEntity)}
      onChange={(entities) => onChange(entities.map(({ typeSpecificProps }) => typeSpecificProps))}
      columns="repeat(auto-fill, minmax(min(11rem, 100%), 1fr))"
      gap="1rem"
      renderTile={({ id, typeSpecificProps }, place) => (
        <TicketCountMapPlaceholder key={id} id={id} {...typeSpecificProps} {...place} />
      )}
    />
  )
}
