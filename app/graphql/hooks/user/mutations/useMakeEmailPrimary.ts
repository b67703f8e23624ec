import { MAKE_EMAIL_PRIMARY } from '~/graphql/gql/src/users/mutation/makeEmailPrimary'
import { useEmailMark } from './useEmailMark'

export function useMakeEmailPrimary({ userId }: { userId: number }) {
  const [makeEmailPrimary, { loading, error }] = useEmailMark(MAKE_EMAIL_PRIMARY, {
    userId,
    mark: (entry, isChosen) => ({ ...entry, primary: isChosen }),
    toAnswer: (member) => ({ makeEmailPrimary: member }),
  })
  return { makeEmailPrimary, loading, error }
}
