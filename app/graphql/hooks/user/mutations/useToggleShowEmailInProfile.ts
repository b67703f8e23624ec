import { useSetHideEmailInProfile } from './useSetHideEmailInProfile'
import { useSetShowEmailInProfile } from './useSetShowEmailInProfile'

interface ProfileEmail {
  userId: number
  email: { address: string; showInProfile?: boolean | null }
}

/** Shows an address in the profile, or hides it there; clicks during a change count for nothing. */
export function useToggleShowEmailInProfile({ userId, email }: ProfileEmail) {
  const hiding = useSetHideEmailInProfile({ userId })
  const showing = useSetShowEmailInProfile({ userId })
  const loading = hiding.loading || showing.loading

  const toggleShowEmailInProfile = () => {
    if (loading) return
    return email.showInProfile
      ? hiding.setHideEmailInProfile(email.address)
      : showing.setShowEmailInProfile(email.address)
  }
  return { toggleShowEmailInProfile, loading, error: hiding.error ?? showing.error }
}
