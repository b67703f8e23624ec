/** The paths of the signed-out client. */
export const loginRoutes = {
  login: '/login',
} as const
export const loginRoutesValues: string[] = Object.values(loginRoutes)
