import type { FormDetails } from '~/graphql/hooks/forms/formsHooksIndex'

type FormField = NonNullable<FormDetails['fields']>[number]
/** A field of a form that members can search by. */
export interface SearchField extends Partial<Omit<FormField, 'label' | 'name'>> {
  name: string
  label?: { search?: string | null } | null
}
type SearchForm = Pick<FormDetails, 'id' | 'name' | 'type' | 'searchable'>

/** Forms that members may search by, whatever the server lists for them. */
const isForEverybody = ({ type, name }: SearchForm) => type === 'loop' || type === 'profile' || name === 'Private Post'

export const getSearchForms = <Form extends SearchForm>(forms: Form[], searchable: readonly { id: number }[] = []) =>
  forms.filter((form) => isForEverybody(form) || searchable.some(({ id }) => id === form.id))

export const getFormOptions = (forms: SearchForm[]) => [
  { label: 'All', value: 0 },
  ...forms.filter(({ searchable }) => searchable).map(({ name, id }) => ({ label: name ?? '', value: id })),
]

/** `memberFields` go with forms that describe members. */
export function getFields(form: FormDetails | undefined, memberFields: SearchField[]): SearchField[] {
  const own = (form?.fields ?? []).flatMap((field) =>
    field.searchType === 'none' || !field.name ? [] : { ...field, name: field.name },
  )
  return form?.type === 'profile' ? [...own, ...memberFields] : own
}

/** What filter chips call the additional options. */
export const additionalOptionsFieldLabels: Readonly<Record<string, string>> = {
  adv_has_file: 'File attachment',
  adv_has_image: 'Image attachment',
  adv_has_video: 'Video attachment',
  adv_members: 'Members',
  adv_loops: 'Rooms',
  adv_include_archived: 'Include archived posts',
  adv_start: 'Start date',
  adv_end: 'End date',
}

/** Under which names a search may hold the value of a field. That of a badge has one of its own. */
const namesOf = ({ name, searchType }: SearchField) => (searchType === 'badge' ? [name, 'badgeId'] : [name])

export const getFieldLabels = (fields: SearchField[]): Readonly<Record<string, string>> => ({
  cc: 'Mentions', // only links ask for them
  ...Object.fromEntries(fields.flatMap((field) => namesOf(field).map((name) => [name, field.label?.search ?? '']))),
  ...additionalOptionsFieldLabels,
})

export const hasAdditionalFilterOptions = (fields: Readonly<Record<string, unknown>>) =>
  Object.keys(additionalOptionsFieldLabels).some((name) => fields[name])
