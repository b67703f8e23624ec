/*
 * Signs a new member in right after joining, with the e-mail address as user name.
 */
import { useJoin } from '~/graphql/hooks/session/mutations/useJoin'
import { useWithLogIn } from './useWithLogIn'

export function useJoinAndAutoLogIn() {
  const { join } = useJoin()
  const { run, loading, error } = useWithLogIn(join, ({ email }) => email)
  return { joinAndAutoLogIn: run, loading, error }
}
