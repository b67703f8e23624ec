/*
 * Turns a form into the search entity that folders hold, and returns one that already is such an
 * entity unchanged.
 */
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'

interface FormRecord {
  id: number | string
  name?: string | null
  type?: string | null
}

const isEntity = (form: FormRecord | SearchEntity): form is SearchEntity => 'typeSpecificProps' in form

/** A form as folders name it. */
export function getSearchFormEntity(form: FormRecord | SearchEntity): SearchEntity {
  if (isEntity(form)) return form
  // Ids 5 and 'form-5' both become 'form-5', so the prefix is never doubled.
  return {
    id: `${form.id}`.startsWith('form-') ? `${form.id}` : `form-${form.id}`,
    label: form.name,
    type: form.type,
    typeSpecificProps: { ...form },
    __typename: 'SearchEntity',
  }
}
