import type { SetShowEmailInProfileMutation } from '~/graphql/gql/generated'
import { SET_SHOW_EMAIL_IN_PROFILE } from '~/graphql/gql/src/users/mutation/setShowEmailInProfile'
import { type EmailMark, useEmailMark } from './useEmailMark'

const shown: EmailMark<SetShowEmailInProfileMutation> = {
  document: SET_SHOW_EMAIL_IN_PROFILE,
  mark: (entry, isChosen) => (isChosen ? { ...entry, showInProfile: true } : entry),
}

export function useSetShowEmailInProfile({ userId }: { userId: number }) {
  const [setShowEmailInProfile, state] = useEmailMark(shown, userId)
  return { setShowEmailInProfile, ...state }
}
