import { ApolloLink, type Observable } from '@apollo/client'
import { isMutationOperation } from '@apollo/client/utilities'
import { BehaviorSubject, finalize, first, mergeMap, of, race, tap, timer } from 'rxjs'

/** What such reads are about, by the type of the records whose change counts. */
const readSubjects: Partial<Record<string, string>> = {
  GetRoom: 'Room',
  GetRoomWithoutMembers: 'Room',
  GetRooms: 'Room',
  GetAllRooms: 'Room',
  GetSubscriptions: 'Room',
  GetMySettings: 'Room', // names those in the home feed
  GetMemberProfile: 'User',
  GetClientSettings: 'UserClientSettings',
  GetUserNotificationSettings: 'UserNotificationSettings',
  GetUserOrgCharts: 'UserOrgCharts',
  GetAllPlugins: 'Plugin',
  GetAllNewsletters: 'Newsletter',
  GetRoomNewsletters: 'Newsletter',
  GetCollections: 'Collection',
  GetGroup: 'Group',
  GetBlacklist: 'BlacklistEntry',
  GetSuppressionEmailList: 'deleteSuppressionEmailList',
  GetAvailableLanguages: 'updateLanguageValue',
  GetExternalSyncSettings: 'ExternalSyncSettings',
  GetSyncJobStatus: 'startSync',
  // A task may be open over its list, and be completed there.
  GetTasksAssignedToMe: 'Post',
  GetTasksCreatedByMe: 'Post',
  GetTasksAssignedToUser: 'Post',
  GetMyTeamTasks: 'Post',
  GetRoomTaskDashboard: 'Post',
  // Who has just taken a lesson looks there how far they are.
  GetMyTrainingPaginated: 'Post',
  GetMyTrainingProgress: 'Post',
}
const subjectOf = ({ operationName = '', variables }: ApolloLink.Operation) =>
  operationName === 'GetPost' ? `Post ${variables.postId}` : readSubjects[operationName]

/** The same for changes that are answered with another record, by its type, or with a mere "yes", by its field. */
const changeSubjects: Partial<Record<string, string>> = {
  Folder: 'Room',
  Subscriptions: 'Room',
  BadgeAward: 'User',
  createCollection: 'Collection',
  updateCollection: 'Collection',
  deleteCollection: 'Collection',
  SyncSetting: 'ExternalSyncSettings',
  AuthSetting: 'ExternalSyncSettings',
  validateUserEmailAddress: 'User',
  addRoomsToGroup: 'Group',
  addRoomToGroups: 'Group',
  addUserToManagerInOrgCharts: 'UserOrgCharts',
  removeUserFromManagerInOrgCharts: 'UserOrgCharts',
}
const subjectsIn = ({ data }: ApolloLink.Result) =>
  Object.entries(data ?? {}).flatMap(([field, record]) => {
    const answer: string = record?.__typename ?? field
    return answer === 'Post' ? [answer, `Post ${record.id}`] : (changeSubjects[answer] ?? answer)
  })

/** How many there have been, by subject. */
const changes = new Map<string, number>()

/**
 * These complete tasks and lessons. Who leaves one at once is to find it complete in the list, which waits for them; but
 * not for a server that doesn't answer.
 */
const completing = ['PublishPost', 'setViewerInput']
const PATIENCE = 10_000
const completionsUnderWay = new BehaviorSubject(0)
const countCompletion = (step: 1 | -1) => completionsUnderWay.next(completionsUnderWay.value + step)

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
    return subject === 'Post'
      ? race(completionsUnderWay.pipe(first((count) => count === 0)), timer(PATIENCE)).pipe(mergeMap(ask))
      : ask()
  }
  if (!isMutationOperation(operation.query)) return forward(operation)
  const isCompleting = completing.includes(operation.operationName ?? '')
  if (isCompleting) countCompletion(1)
  return forward(operation).pipe(
    finalize(() => isCompleting && countCompletion(-1)),
    tap((answer) => {
      for (const subject of subjectsIn(answer)) changes.set(subject, (changes.get(subject) ?? 0) + 1)
    }),
  )
})
