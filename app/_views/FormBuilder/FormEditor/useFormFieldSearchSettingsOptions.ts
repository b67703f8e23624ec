import { ownValue } from 'kits/react-tools/ownValue'
import type { FormFieldType } from '~/types/FormFieldType'
import type { FieldSearchType } from '~/types/schemaEnumerations'

const labels = {
  string: 'String',
  range: 'Range',
  dropdown: 'Dropdown (single-select)',
  radio: 'Radio buttons (single-select)',
  checkbox: 'Checkboxes (multi-select)',
  dataset_select: 'Dataset Select',
  none: 'Not searchable',
} satisfies Partial<Record<FieldSearchType, string>>

interface SearchOption {
  label: string
  value: keyof typeof labels
}

const offer = (...rules: SearchOption['value'][]): SearchOption[] =>
  rules.map((value) => ({ label: labels[value], value }))

const inputSearchOptions = offer('string', 'range', 'none')
const dropdownSearchOptions = offer('dropdown', 'radio', 'checkbox', 'none')
const dateSearchOptions = offer('range', 'none')
const datasetSelectSearchOptions = offer('dataset_select', 'none')
const mentionSearchOptions = offer('string', 'none')
const labelSearchOptions = offer('string', 'none')
const imagesVideoSearchOptions = offer('string', 'none')

const optionsMap: Partial<Record<string, SearchOption[]>> = {
  input: inputSearchOptions,
  input_long: inputSearchOptions,
  input_double: inputSearchOptions,
  dropdown: dropdownSearchOptions,
  event_datetime: dateSearchOptions,
  date: dateSearchOptions,
  dataset_select: datasetSelectSearchOptions,
  mention: mentionSearchOptions,
  label: labelSearchOptions,
  images: imagesVideoSearchOptions,
  video_private: imagesVideoSearchOptions,
} satisfies Partial<Record<FormFieldType, SearchOption[]>>

const lookup = { getSearchOptions: ({ type }: { type: string }) => ownValue(optionsMap, type) ?? null }

/** By which rules a field of a type can be searched; nothing where there is no choice. */
export const useFormFieldSearchSettingsOptions = () => lookup
