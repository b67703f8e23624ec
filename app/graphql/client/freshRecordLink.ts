import { ApolloLink, type Observable } from '@apollo/client'
import { isMutationOperation } from '@apollo/client/utilities'
import { mergeMap, of, tap } from 'rxjs'

/** What such reads are about, by the type of the records whose change counts. */
const subjects: Partial<Record<string, string>> = {
  GetRoom: 'Room',
  GetRooms: 'Room',
  GetSubscriptions: 'Room',
  GetClientSettings: 'UserClientSettings',
  GetUserNotificationSettings: 'UserNotificationSettings',
  GetUserOrgCharts: 'org charts',
}
const subjectOf = ({ operationName = '', variables }: ApolloLink.Operation) => {
  if (operationName === 'GetPost') return `Post ${variables.postId}`
  if (operationName === 'GetMemberProfile') return `User ${variables.userId}`
  return subjects[operationName]
}
/** What an answer to a change is about, by the same names. */
const subjectsIn = ({ data }: ApolloLink.Result, { variables }: ApolloLink.Operation) =>
  Object.entries(data ?? {}).flatMap(([field, record]) => {
    if (field.endsWith('InOrgCharts')) return 'org charts' // answers with a mere "yes"
    const type: string | undefined = record?.__typename
    if (type === 'Post' || type === 'User') return `${type} ${record.id}`
    if (type === 'BadgeAward') return `User ${variables.input.userId}`
    return type === 'Folder' || type === 'Subscriptions' ? 'Room' : (type ?? [])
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
