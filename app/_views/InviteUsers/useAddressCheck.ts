import { useEffect, useEffectEvent } from 'react'
import { useLazySearchForMemberByEmail } from '~/graphql/hooks/search/searchHooksIndex'
import { type InviteUser, isToBeChecked } from './inviteUser'

/** How long typing has to pause, in ms. */
const PAUSE = 300

/** Asks whose an address is. The answer counts only while just that text stands in the row. */
export function useAddressCheck(inviteUser: InviteUser, onChange: (change: (user: InviteUser) => InviteUser) => void) {
  const { searchForMemberByEmail } = useLazySearchForMemberByEmail('network-only')
  const { email } = inviteUser
  const isDue = isToBeChecked(inviteUser)

  const check = useEffectEvent(async () => {
    // a failed check keeps nobody from being invited
    const found = await searchForMemberByEmail(email.trim()).catch(() => undefined)
    const isMember = !!found?.searchForMemberByEmail?.id
    onChange((user) => (user.email === email ? { ...user, isMember, isValidEmail: !isMember } : user))
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: each text is asked about by itself
  useEffect(() => {
    if (!isDue) return
    const timer = setTimeout(check, PAUSE)
    return () => clearTimeout(timer)
  }, [isDue, email])
}
