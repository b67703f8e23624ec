interface SearchOption {
  label: string
  value: string
}

const getSearchOptions = (_: { type: string }): SearchOption[] | null => null

/** By which rules a field of a type can be searched. */
export const useFormFieldSearchSettingsOptions = () => ({ getSearchOptions })
