/** In Unix seconds, as all times of the tenant. */
export const now = () => Math.floor(Date.now() / 1000)
