import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'

interface FormRecord {
  id: number | string
  name?: string | null
  type?: string | null
}

/** A form as folders name it. What is one already keeps its id. */
export const getSearchFormEntity = (form: FormRecord): SearchEntity => ({
  id: `${form.id}`.startsWith('form-') ? `${form.id}` : `form-${form.id}`,
  label: form.name,
  type: form.type,
  typeSpecificProps: { ...form },
  __typename: 'SearchEntity',
})
