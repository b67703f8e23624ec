import { ApolloLink, type Observable } from '@apollo/client'
import { isMutationOperation } from '@apollo/client/utilities'
import { mergeMap, of, tap } from 'rxjs'

/** What such a read is about, and what an answer to a change is about: by the same names. */
const subjectOf = ({ operationName, variables }: ApolloLink.Operation) => {
  if (operationName === 'GetRoom' || operationName === 'GetSubscriptions') return 'rooms'
  if (operationName === 'GetPost') return `post ${variables.postId}`
  if (operationName === 'GetMemberProfile') return `member ${variables.userId}`
  if (operationName === 'GetUserNotificationSettings') return 'notices'
  if (operationName === 'GetUserOrgCharts') return 'org charts'
}
const subjectsIn = ({ data }: ApolloLink.Result, { variables }: ApolloLink.Operation) =>
  Object.entries(data ?? {}).flatMap(([field, record]) => {
    if (field.endsWith('InOrgCharts')) return 'org charts' // answers with a mere "yes"
    if (['Room', 'Folder', 'Subscriptions'].includes(record?.__typename)) return 'rooms'
    if (record?.__typename === 'Post') return `post ${record.id}`
    if (record?.__typename === 'User') return `member ${record.id}`
    if (record?.__typename === 'BadgeAward') return `member ${variables.input.userId}`
    return record?.__typename === 'UserNotificationSettings' ? 'notices' : []
  })

/** How many there have been, by subject. */
const changes = new Map<string, number>()

/**
 * Screens read a record anew while its member already changes it. An answer that was asked for before the change
 * doesn't know of it, and would take it away from the screen: then the record is asked for once more.
 */
export const freshRecordLink = new ApolloLink((operation, forward) => {
  const subject = subjectOf(operation)
  if (subject) {
    const ask = (): Observable<ApolloLink.Result> => {
      const known = changes.get(subject)
      return forward(operation).pipe(mergeMap((answer) => (known === changes.get(subject) ? of(answer) : ask())))
    }
    return ask()
  }
  if (!isMutationOperation(operation.query)) return forward(operation)
  return forward(operation).pipe(
    tap((answer) => {
      for (const subject of subjectsIn(answer, operation)) changes.set(subject, (changes.get(subject) ?? 0) + 1)
    }),
  )
})
