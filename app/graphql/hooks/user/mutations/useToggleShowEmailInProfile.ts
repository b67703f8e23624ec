import { useSetHideEmailInProfile } from './useSetHideEmailInProfile'
import { useSetShowEmailInProfile } from './useSetShowEmailInProfile'

interface ProfileEmail {
  userId: number
  email: { address: string; showInProfile?: boolean | null }
}

/** Shows an address in the profile, or hides it there; clicks during a change count for nothing. */
export function useToggleShowEmailInProfile({ userId, email }: ProfileEmail) {
  const { setHideEmailInProfile, loading: isHiding } = useSetHideEmailInProfile({ userId })
  const { setShowEmailInProfile, loading: isShowing } = useSetShowEmailInProfile({ userId })
  const loading = isHiding || isShowing

  const toggleShowEmailInProfile = async () => {
    if (loading) return
    return email.showInProfile ? setHideEmailInProfile(email.address) : setShowEmailInProfile(email.address)
  }
  return { toggleShowEmailInProfile, loading }
}
