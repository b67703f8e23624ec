import { mapValues } from 'es-toolkit'
import { ownValue } from 'kits/react-tools/ownValue'
import type { SearchRule } from '~/_components/Post/fieldTypes/FieldInBuilder'
import { fieldsInBuilder } from '~/_components/Post/fieldTypes/fieldsInBuilder'

const labels: Record<SearchRule, string> = {
  string: 'String',
  range: 'Range',
  dropdown: 'Dropdown (single-select)',
  radio: 'Radio buttons (single-select)',
  checkbox: 'Checkboxes (multi-select)',
  dataset_select: 'Dataset Select',
  none: 'Not searchable',
}

const optionsMap = mapValues(fieldsInBuilder, ({ searchRules }) =>
  searchRules.length ? searchRules.map((value) => ({ label: labels[value], value })) : null,
)

const lookup = { getSearchOptions: ({ type }: { type: string }) => ownValue(optionsMap, type) ?? null }

/** By which rules a field of a type can be searched; nothing where there is no choice. */
export const useFormFieldSearchSettingsOptions = () => lookup
