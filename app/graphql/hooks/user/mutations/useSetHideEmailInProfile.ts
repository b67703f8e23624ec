import type { SetHideEmailInProfileMutation } from '~/graphql/gql/generated'
import { SET_HIDE_EMAIL_IN_PROFILE } from '~/graphql/gql/src/users/mutation/setHideEmailInProfile'
import { type EmailMark, useEmailMark } from './useEmailMark'

const hidden: EmailMark<SetHideEmailInProfileMutation> = {
  document: SET_HIDE_EMAIL_IN_PROFILE,
  mark: (entry, isChosen) => (isChosen ? { ...entry, showInProfile: false } : entry),
}

export function useSetHideEmailInProfile({ userId }: { userId: number }) {
  const [setHideEmailInProfile, state] = useEmailMark(hidden, userId)
  return { setHideEmailInProfile, ...state }
}
