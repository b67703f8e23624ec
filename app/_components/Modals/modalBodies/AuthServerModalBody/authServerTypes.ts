/** What can be created. Other types may be stored. */
export const typeOptions = [
  { label: 'Select type', value: '' },
  { label: 'SAML - (Azure, onelogin, OKTA etc.)', value: 'saml20sp' },
  { label: 'Google OAUTH2', value: 'googleoauth2' },
  { label: 'LDAP', value: 'ldap' },
  { label: 'Local Authentication', value: 'local' },
]
export const typesKeys = typeOptions.map(({ value }) => value)
