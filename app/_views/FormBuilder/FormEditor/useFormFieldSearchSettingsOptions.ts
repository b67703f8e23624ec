/*
 * Turns the search rules that a field type allows into entries to choose from, each with a phrase
 * id, a default label and the rule as its value. The table is built once, when the module loads.
 * The hook returns the same `lookup` object each time, so it can be a dependency without causing
 * new work.
 */
import { mapValues } from 'es-toolkit'
import { ownValue } from 'kits/react-tools/ownValue'
import type { SearchRule } from '~/_components/Post/fieldTypes/FieldInBuilder'
import { fieldsInBuilder } from '~/_components/Post/fieldTypes/fieldsInBuilder'

const phrases: Record<SearchRule, [id: string, label: string]> = {
  string: ['search_rule_string', 'String'],
  range: ['search_rule_range', 'Range'],
  dropdown: ['search_rule_dropdown', 'Dropdown (single-select)'],
  radio: ['search_rule_radio', 'Radio buttons (single-select)'],
  checkbox: ['search_rule_checkbox', 'Checkboxes (multi-select)'],
  dataset_select: ['search_rule_dataset_select', 'Dataset Select'],
  none: ['search_rule_none', 'Not searchable'],
}

const optionsMap = mapValues(fieldsInBuilder, ({ searchRules }) =>
  searchRules.length
    ? searchRules.map((value) => {
        const [id, label] = phrases[value]
        return { id, label, value }
      })
    : null,
)

/**
 * A type that isn't in the table gives null, the same answer as a type with an empty list of
 * rules.
 */
const lookup = { getSearchOptions: ({ type }: { type: string }) => ownValue(optionsMap, type) ?? null }

/** By which rules a field of a type can be searched; nothing where there is no choice. */
export const useFormFieldSearchSettingsOptions = () => lookup
