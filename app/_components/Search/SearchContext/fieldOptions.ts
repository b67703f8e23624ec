import { mapValues } from 'es-toolkit/object'
import { toChoiceText } from '~/_helpers/getDropdownOptions'
import { decodeEscapes } from '~/_helpers/location/searchValue'
import type { FormDetails } from '~/graphql/hooks/forms/formsHooksIndex'
import type { SearchFieldValues } from './searchState'

/** What members can choose from in a field, as it is stored: perhaps percent-encoded. */
export function getFieldOptions(values: unknown): string[] {
  if (typeof values === 'string') return values.split(',').filter(Boolean)
  return Array.isArray(values) ? values.map((choice) => `${toChoiceText(choice)}`) : values ? [String(values)] : []
}

/** Whether members choose the value of a field from its options. */
export const hasOptions = ({ searchType }: { searchType?: string | null }) =>
  ['checkbox', 'dropdown', 'radio'].includes(`${searchType}`)

/** By the name of the field. An address may name whatever it likes, "constructor" too. */
export type FieldOptions = ReadonlyMap<string, string[]>
export const getOptionsOfForm = (form: Pick<FormDetails, 'fields'> | undefined): FieldOptions =>
  new Map((form?.fields ?? []).filter(hasOptions).map(({ name, values }) => [`${name}`, getFieldOptions(values)]))

/** An address gives options decoded. Here they become the stored ones again, which fields and server know. */
export const adoptOptions = (fields: SearchFieldValues, options: FieldOptions): SearchFieldValues =>
  mapValues(fields, (value, name) => {
    const known = options.get(name)
    if (!known || typeof value !== 'string') return value
    const toStored = (text: string) =>
      known.includes(text) ? text : (known.find((option) => decodeEscapes(option) === text) ?? text)
    return value.split('||').map(toStored).join('||')
  })
