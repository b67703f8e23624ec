/** The directories that members can come from. Whatever else a type says is a custom one. */
export const typeOptions = [
  { label: 'Other (Custom)', value: '' },
  { label: 'LDAP', value: 'ldap' },
  { label: 'Azure', value: 'Azure' },
  { label: 'Google', value: 'google' },
  { label: 'Okta', value: 'Okta' },
  { label: 'Realogy Dash', value: 'Realogy' },
  { label: 'Realogy Company', value: 'RealogyCompanyId' },
  { label: 'Ceridian', value: 'Ceridian' },
]
export const optionMap = new Map(typeOptions.map((option) => [option.value, option]))
