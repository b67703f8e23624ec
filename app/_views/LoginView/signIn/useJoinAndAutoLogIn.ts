import { useJoin } from '~/graphql/hooks/session/mutations/useJoin'
import { useWithLogIn } from './useWithLogIn'

export function useJoinAndAutoLogIn() {
  const { join, ...joining } = useJoin()
  const { run, ...state } = useWithLogIn({ run: join, ...joining }, ({ email }) => email)
  return { joinAndAutoLogIn: run, ...state }
}
