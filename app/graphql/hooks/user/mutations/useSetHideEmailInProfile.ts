import { SET_HIDE_EMAIL_IN_PROFILE } from '~/graphql/gql/src/users/mutation/setHideEmailInProfile'
import { useEmailMark } from './useEmailMark'

export function useSetHideEmailInProfile({ userId }: { userId: number }) {
  const [setHideEmailInProfile, { loading, error }] = useEmailMark(SET_HIDE_EMAIL_IN_PROFILE, {
    userId,
    mark: (entry, isChosen) => (isChosen ? { ...entry, showInProfile: false } : entry),
    toAnswer: (member) => ({ setHideEmailInProfile: member }),
  })
  return { setHideEmailInProfile, loading, error }
}
