import type { MakeEmailPrimaryMutation } from '~/graphql/gql/generated'
import { MAKE_EMAIL_PRIMARY } from '~/graphql/gql/src/users/mutation/makeEmailPrimary'
import { type EmailMark, useEmailMark } from './useEmailMark'

const primary: EmailMark<MakeEmailPrimaryMutation> = {
  document: MAKE_EMAIL_PRIMARY,
  mark: (entry, isChosen) => ({ ...entry, primary: isChosen }),
}

export function useMakeEmailPrimary({ userId }: { userId: number }) {
  const [makeEmailPrimary, state] = useEmailMark(primary, userId)
  return { makeEmailPrimary, ...state }
}
