/** What the forms of all types ask for, but for keys and passwords. */
const open = new Set([
  // sign-in servers
  ...['ldap_host', 'ldap_port', 'dn_user', 'search_domain_base', 'search_filter', 'hash_type', 'hash', 'remote_server'],
  ...['idp', 'lowercaseUrlencoding'],
  // directories
  ...['tenantId', 'companyName', 'tribalSync', 'expandString', 'username', 'ad_host', 'ad_port', 'base_dn'],
  ...['user_to_impersonate', 'oktaDomain', 'brands', 'RFGCompanyId', 'cacheRequests', 'roleDatasetId'],
  ...['syncCorporateStaff', 'skipDeleteOrphanedLocalUsers', 'skipDeleteLocalUsersNoLongerOnRemote'],
])

/** Any other setting may be a key: nobody knows those of custom types. */
export const isSecretSetting = (key: PropertyKey) => !open.has(String(key))
