import { useWithLogIn } from '~/graphql/hooks/session/useWithLogIn'
import { useClaimAccount } from './useClaimAccount'

export function useClaimAccountAndAutoLogIn() {
  const { claimAccount, ...claiming } = useClaimAccount()
  const { run, ...state } = useWithLogIn({ run: claimAccount, ...claiming }, ({ username }) => username)
  return { claimAccountAndAutoLogIn: run, ...state }
}
