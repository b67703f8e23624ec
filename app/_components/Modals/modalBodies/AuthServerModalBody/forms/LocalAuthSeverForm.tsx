/** Members who sign in at the tenant itself need no settings. */
export const LocalAuthSeverForm = () => null
