/*
 * Signs a member in right after claiming an account, with the user name from the form, through the
 * steps shared with joining.
 */
import { useClaimAccount } from '~/graphql/hooks/session/mutations/useClaimAccount'
import { useWithLogIn } from './useWithLogIn'

export function useClaimAccountAndAutoLogIn() {
  const { claimAccount } = useClaimAccount()
  const { run, loading, error } = useWithLogIn(claimAccount, ({ username }) => username)
  return { claimAccountAndAutoLogIn: run, loading, error }
}
