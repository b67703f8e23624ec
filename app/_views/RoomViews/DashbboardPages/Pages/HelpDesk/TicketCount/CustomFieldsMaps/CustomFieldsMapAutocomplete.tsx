import { Accessibility } from '@dnd-kit/dom'
import { DragDropProvider } from '@dnd-kit/react'
import { styled } from 'kits/settings-theme/themeIndex'
import { AutoComplete } from '~/_components/AutoComplete/AutoComplete'
import { orderAfterDrop } from '~/_components/Sorting/orderAfterDrop'
import { useSpokenSorting } from '~/_components/Sorting/useSpokenSorting'
import { Translate } from '~/_translate/Translate'
import type { CountedField } from '~/graphql/hooks/dashboards/query/useHelpDeskDashboardCustomMapsSettings'
import { getValueSearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { TicketCountMapPlaceholder } from './TicketCountMapPlaceholder'

const Cards = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: '1rem', marginBottom: '1rem' })

interface CustomFieldsMapAutocompleteProps {
  availableOptions: CountedField[]
  chosen: CountedField[]
  onChange: (fields: CountedField[]) => void
}

/** The chosen fields as cards, which are put in order, and a picker of all. */
export function CustomFieldsMapAutocomplete({ availableOptions, chosen, onChange }: CustomFieldsMapAutocompleteProps) {
  const spokenSorting = useSpokenSorting()
  const entities = chosen.map(getValueSearchEntity)
  return (
    <div>
      <DragDropProvider
        plugins={(plugins) => [...plugins.filter((plugin) => plugin !== Accessibility), spokenSorting]}
        onDragEnd={(event) => {
          const order = orderAfterDrop(entities, event)
          if (order !== entities) onChange(order.map(({ typeSpecificProps }) => typeSpecificProps))
        }}
      >
        <Cards>
          {chosen.map((field, index) => (
            <TicketCountMapPlaceholder
              key={field.name}
              {...field}
              index={index}
              onRemove={() => onChange(chosen.filter((other) => other !== field))}
            />
          ))}
        </Cards>
      </DragDropProvider>
      <AutoComplete
        multiple
        hideSelected
        label={<Translate id="custom_fields_map_autocomplete_label" />}
        options={availableOptions.map(getValueSearchEntity)}
        value={entities}
        onStateChange={(next) => onChange(next.map(({ typeSpecificProps }) => typeSpecificProps))}
      />
    </div>
  )
}
