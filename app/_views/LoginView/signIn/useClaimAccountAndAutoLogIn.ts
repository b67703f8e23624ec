import { useClaimAccount } from '~/graphql/hooks/session/mutations/useClaimAccount'
import { useWithLogIn } from './useWithLogIn'

export function useClaimAccountAndAutoLogIn() {
  const { claimAccount, ...claiming } = useClaimAccount()
  const { run, ...state } = useWithLogIn({ run: claimAccount, ...claiming }, ({ username }) => username)
  return { claimAccountAndAutoLogIn: run, ...state }
}
