import { SET_SHOW_EMAIL_IN_PROFILE } from '~/graphql/gql/src/users/mutation/setShowEmailInProfile'
import { useEmailMark } from './useEmailMark'

export function useSetShowEmailInProfile({ userId }: { userId: number }) {
  const [setShowEmailInProfile, { loading, error }] = useEmailMark(SET_SHOW_EMAIL_IN_PROFILE, {
    userId,
    mark: (entry, isChosen) => (isChosen ? { ...entry, showInProfile: true } : entry),
    toAnswer: (member) => ({ setShowEmailInProfile: member }),
  })
  return { setShowEmailInProfile, loading, error }
}
