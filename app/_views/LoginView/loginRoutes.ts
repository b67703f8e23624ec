/** The paths of the signed-out client. */
export const loginRoutes = {
  login: '/login',
  sendResetPasswordRequest: '/send_reset_password_request',
  newPassword: '/new_password',
  main: '/main',
  about: '/about',
  join: '/join',
  access: '/access',
  find: '/find',
  claim: '/claim',
} as const
/**
 * Typed as plain strings, so that `includes` accepts any path, not just the literals above.
 */
export const loginRoutesValues: string[] = Object.values(loginRoutes)
