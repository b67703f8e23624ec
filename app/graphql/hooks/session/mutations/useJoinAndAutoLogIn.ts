import { useWithLogIn } from '~/graphql/hooks/session/useWithLogIn'
import { useJoin } from './useJoin'

export function useJoinAndAutoLogIn() {
  const { join, ...joining } = useJoin()
  const { run, ...state } = useWithLogIn({ run: join, ...joining }, ({ email }) => email)
  return { joinAndAutoLogIn: run, ...state }
}
