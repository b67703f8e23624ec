/** Members of the tenant's own have nothing to set up. */
export const LocalAuthSeverForm = () => null
