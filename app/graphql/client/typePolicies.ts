import {
  defaultDataIdFromObject,
  type FieldFunctionOptions,
  type FieldMergeFunction,
  type FieldPolicy,
  isReference,
  type Reference,
  type StoreObject,
  type TypePolicies,
} from '@apollo/client'
import { differenceBy } from 'es-toolkit/array'
import { mapValues } from 'es-toolkit/object'
import { parseChoices, parseJSON } from '~/graphql/polyfill/parseJSON'
import { withoutNulls } from '~/graphql/polyfill/withoutNulls'
import { getListItemType, type ListedResult } from '~/types/listedResult'
import { createServerFailure } from './failurePhrase'

/** The field holds a JSON value, which travels as text over AppSync. */
const json = { read: (stored: unknown) => parseJSON(stored) }
/** The same for lists by their names that are only shown: where nobody sends them back, a null costs its own entry. */
const shownLists: FieldPolicy = {
  ...json,
  merge: (_, answer) =>
    answer && mapValues(parseJSON(answer), (part: unknown) => (Array.isArray(part) ? withoutNulls(part) : part)),
}
/** The choices of a field, a list or one text. */
const choices = { read: (stored: unknown) => parseChoices(stored) }
/** The newest answer counts alone, also where it is the shorter list. */
const replaced = { merge: false }
/**
 * Where there is nothing to list, some servers answer null: that is an empty list, here as in those that come page by page.
 * Lists within a record stay as they have come: forms send them back whole, and tell by `noList` what null means there.
 */
const wholeList: FieldPolicy = { merge: (_, answer) => answer ?? [] }
const wholeLists = [
  ...['getRooms', 'getAllRooms', 'getRoomTemplates', 'getForms', 'getSearchableFormsForUser', 'getAllBadges'],
  ...['getAllNewsletters', 'getRoomNewsletters', 'getNewsletterJobs', 'getNewsletterPosts', 'getPlugins'],
  ...['getAllPlugins', 'getPersonalHomefeedApps', 'getManagers', 'getOnlineUsers', 'getUsersByEmails'],
  ...['getPostLikes', 'getCommentLikes', 'getSubtitles', 'getSavedSearches', 'getSyncConfigs', 'getBlacklist'],
  'getSuppressionEmailList',
]
/** One value for the cache (`wholeAnswerLink`). An answer may come after that to a later question. */
const newest: FieldPolicy = { merge: (held, answer) => (held?.askedAt > answer?.askedAt ? held : answer) }

/** While the server compiles a report anew, what the last one told stays. It says nothing itself until then. */
const compiled: FieldPolicy<StoreObject> = {
  merge(held, answer) {
    if (!answer) throw createServerFailure()
    if (answer.status !== 'running') return answer
    const { __typename, status } = answer
    return { ...(held ?? mapValues(answer, () => null)), __typename, status }
  },
}

type Entry = StoreObject | Reference
type PagedAnswer = StoreObject & { cursor?: { page: number; lastId: number } }

interface PagedOptions {
  /** For entries that get no record of their own by themselves. */
  toRecord?: (entry: Entry, options: FieldFunctionOptions) => Entry
  /** For lists of several kinds, in which a member and a room may share an id. */
  kindOf?: (entry: Entry, options: FieldFunctionOptions) => unknown
}

/** All that a list is asked for with tells it apart from others, but for the place where a page begins. */
const inputOfList: FieldPolicy['keyArgs'] = (args) => [
  'input',
  Object.keys(args?.input ?? {})
    .filter((name) => name !== 'cursor')
    .sort(),
]

/**
 * A list that comes page by page is one record, under the input of its first page. A further page joins the list as it is
 * then, and only where that still ends as it did: a reload may have come in between.
 */
const paged = (list: string, { toRecord, kindOf }: PagedOptions = {}): FieldPolicy<PagedAnswer> => ({
  keyArgs: inputOfList,
  merge(held, answer, options) {
    if (!answer) throw createServerFailure()
    if (!(list in answer || 'cursor' in answer)) return { ...held, ...answer } // only what stands beside the list was asked for
    const { args, readField } = options
    const entriesOf = (answer: StoreObject): Entry[] => withoutNulls(parseJSON(answer[list]))
    const keyOf = (entry: Entry) => `${kindOf?.(entry, options)}-${readField('id', entry)}`
    const incoming = { ...answer, [list]: entriesOf(answer).map((entry) => toRecord?.(entry, options) ?? entry) }
    const from = (args?.input ?? args)?.cursor
    if (!from) return incoming
    if (!held || held.cursor?.page !== from.page || held.cursor?.lastId !== from.lastId) return held as PagedAnswer
    // Pages may overlap. Within one page several entries may share an id, like notices about one post: they stay.
    const more = differenceBy(entriesOf(incoming), entriesOf(held), keyOf)
    const { cursor } = incoming as PagedAnswer
    // One that ends where it began would be asked for without end.
    const isStuck = cursor && cursor.page === from.page && cursor.lastId === from.lastId
    return { ...held, cursor: isStuck ? { ...cursor, hasMore: false } : cursor, [list]: [...entriesOf(held), ...more] }
  },
})

/** The same for a list within a record of the answer, such as `{ taskDashboard: { posts }, cursor }`. */
const pagedWithin = (record: string, list: string): FieldPolicy<PagedAnswer> => {
  const { keyArgs, merge } = paged(list) as { keyArgs: FieldPolicy['keyArgs']; merge: FieldMergeFunction }
  const flat = (answer?: PagedAnswer) =>
    answer?.[record] && { ...(answer[record] as StoreObject), cursor: answer.cursor }
  return {
    keyArgs,
    merge(held, answer, options) {
      const incoming = parseJSON(answer)
      const { cursor, ...joined } = merge(flat(held), flat(incoming), options)
      return { ...incoming, cursor, [record]: joined }
    },
  }
}

/**
 * In all lists of a room's members, whatever they are searched for, each stands with the same record. Its type has a name of
 * our own: servers answer with plain members.
 */
const toRoomMember = (member: Entry, { args, toReference }: FieldFunctionOptions) =>
  toReference({ ...member, __typename: 'RoomMember', roomId: args?.input.id }, true) ?? member

/** These show more than a name. Found without their properties they are left out: nobody could choose them. */
const kindsWithProperties: unknown[] = ['user', 'group', 'room', 'badge']
const choosable = (found: readonly Entry[] | null, { readField }: FieldFunctionOptions) =>
  withoutNulls(found).filter(
    (entry) => readField('typeSpecificProps', entry) || !kindsWithProperties.includes(readField('type', entry)),
  )

/** A field's files are copies. What each tells of its file goes to the file's own record as well. */
const form: FieldPolicy<unknown> = {
  ...json,
  merge(_, answer, { toReference }) {
    const entries: { value?: unknown }[] = Object.values(parseJSON(answer) ?? {})
    for (const file of entries.flatMap((entry) => entry?.value) as Partial<StoreObject | null>[])
      if (file?.id && file.typeSpecificProps)
        toReference({ __typename: 'Attachment', id: file.id, typeSpecificProps: file.typeSpecificProps }, true)
    return answer
  },
}

/** With one of these fields a record tells of the list that it stands in, and the next list tells otherwise: it stays there. */
const ownRecordUnless = (...listFields: string[]) => ({
  keyFields: (record: Readonly<StoreObject>) =>
    !listFields.some((field) => field in record) && defaultDataIdFromObject(record),
})

/** The unions of the schema. */
export const possibleTypes = { KeywordSearchResult: ['User', 'Room', 'Post', 'Plugin', 'Collection'] }

/** For types without a rule of their own. What a member is in a room (`roomUser`) may have the member's id: it stays there. */
export const { keyFields: dataIdFromObject } = ownRecordUnless('isAdmin')

export const typePolicies: TypePolicies = {
  Post: { fields: { typeSpecificProps: json } },
  PostContent: { fields: { mentions: json, form, attachments: replaced } },
  PostListFeed: { fields: { homefeedHighlights: json } },
  PostCommentContent: { fields: { mentions: json } },
  ChatMessage: { fields: { attachments: replaced } },
  Attachment: { fields: { typeSpecificProps: json } },
  SearchEntity: { fields: { typeSpecificProps: json } },
  SearchResultsResponse: { fields: { results: json } },
  MenuPlugin: { fields: { params: json } },
  ACL: { fields: { includeUserGroupIds: json, excludeUserGroupIds: json } },
  // Members get other settings of a plugin than administrators, and the quick search finds it with fewer: these stay apart.
  Plugin: {
    keyFields: (plugin) =>
      'deleted' in plugin ? `Plugin:${plugin.id}` : 'appId' in plugin && `MemberPlugin:${plugin.id}`,
    fields: { typeSpecificProps: json, options: json },
  },
  SavedSearch: { fields: { typeSpecificProps: json } },
  ShowHideSettings: { fields: { settings: json } },
  Subscriptions: { fields: { hashtags: json } },
  AuthSetting: { fields: { typeSpecificProps: json } },
  SyncSetting: { fields: { typeSpecificProps: json } },
  TrainingDashboard: { fields: { items: json, progress: json } },
  PolicyDashboardResponse: { fields: { progress: json } },
  AppAnalyticsDailyActivity: { fields: { activeUsers: json, loggedInUsers: json, contentCreators: json } },
  ProfileReportResponse: { fields: { sharedRooms: json, attendedEvents: json, completedCourses: json } },
  Room: {
    ...ownRecordUnless('trainingDashboard'),
    fields: {
      typeSpecificProps: shownLists,
      members: replaced,
      admins: replaced,
      folders: replaced,
      // about the member whose rooms are listed
      roomUser: { keyArgs: (_, { variables }) => `of ${variables?.input?.id}` },
    },
  },
  // Who owns one room needn't own another, so they have a record for each room that is known here.
  RoomMember: { keyFields: ({ roomId, id }) => (roomId ? `RoomMember:${roomId}/${id}` : undefined) },
  Folder: { fields: { typeSpecificProps: json } },
  EditorSettings: { fields: { settings: json } },
  // its id is that of the post, which may have several notices
  Notification: { keyFields: false, fields: { notificationList: replaced } },
  UserClientSettings: { fields: { tutorials: json, rooms: json, redesignTutorials: replaced } },
  UserOrgCharts: { fields: { directManagerUsers: replaced, directReportUsers: replaced } },
  User: {
    ...ownRecordUnless('isAdmin', 'isRoomAdmin', 'trainingDashboard', 'typeSpecificProps'),
    fields: { typeSpecificProps: json, customFormFields: json, emails: replaced, groups: replaced, badges: replaced },
  },
  Form: { fields: { fields: replaced, folders: replaced } },
  FormField: { fields: { options: json, values: choices } },
  Newsletter: { fields: { settings: json, htmlBodyDesignTemplate: json, roomAssociated: replaced } },
  FormFieldTemplate: { fields: { options: json, values: choices } },
  DataSetData: { fields: { options: json } },
  MiniAppAccount: { fields: { metadata: json } },
  MiniApp: { fields: { metadata: json, pluginDetails: json } },
  Group: { fields: { userAttributes: json } },
  Badge: { fields: { meta: json } },
  PersonalHomefeedApps: { fields: { typeSpecificProps: json } },
  Query: {
    fields: {
      ...Object.fromEntries(wholeLists.map((field) => [field, wholeList])),
      // An answer without the member would take the whole frame away, and what is typed in it.
      getMySettings: { merge: (before = null, now) => now ?? before },
      getMyMenu: json,
      getAllMyNotifications: json,
      getAllMyUnreadNotifications: json,
      getCountForRoom: json,
      getAnalyticsDashboard: json,
      getHelpDeskDashboard: json,
      getAppAnalytics: compiled,
      getTaskDashboardInfo: json,
      getUserPolicies: json,
      getLearnerCourses: json,
      getPostList: paged('postList'),
      getPrerequisites: paged('postList'),
      getNotificationList: paged('notificationList'),
      getUserList: paged('userList', { toRecord: toRoomMember }),
      getRoomList: paged('roomList'),
      getGroupsByRoomId: paged('groups'),
      getGroups: paged('groups'),
      getGroupMembers: paged('members'),
      getGroupRooms: paged('rooms'),
      getGroupPlugins: paged('plugins'),
      getKeywordSearchResults: paged('results', { kindOf: (entry, { readField }) => readField('__typename', entry) }),
      getSearchResults: paged('results', { kindOf: (entry) => getListItemType(entry as unknown as ListedResult) }),
      searchWithPagination: {
        merge: (_, answer, options) => answer && { ...answer, results: choosable(answer.results, options) },
      },
      getUsersInfoByIds: { merge: (_, answer, options) => choosable(answer, options) },
      getTasksAssignedToMe: paged('posts'),
      getTasksCreatedByMe: paged('posts'),
      getMyTeamTasks: paged('posts'),
      getTasksAssignedToUser: paged('posts'),
      getRoomTaskDashboard: paged('posts'),
      getMyTeamUsers: paged('users'),
      getTaskDashboard: pagedWithin('taskDashboard', 'posts'),
      getTrainingDashboard: pagedWithin('trainingDashboard', 'items'),
      getAdminTrainingCoursesPaginated: paged('courses'),
      getAdminTrainingLearnersPaginated: paged('learners'),
      getAdminTrainingDirectReportsPaginated: paged('learners'),
      getMyTrainingPaginated: paged('courses'),
      getRoomTrainingPaginated: paged('learners'),
      getPolicyDashboard: paged('users'),
      getWendrelProfitCenters: paged('profitCenters'),
      getMiniAppAccounts: paged('accounts'),
      getMiniApps: paged('apps'),
      getPostCommentsPaginated: replaced,
      getChatMessages: replaced,
      getPostViewerInputStats: {
        ...newest,
        keyArgs: (args, { field }) => JSON.stringify([field?.alias?.value, args]), // counts alone stand apart
      },
      getPostViews: replaced, // their number may come alone: who has read a post again has a new time in the list
      getPostUnreads: newest,
      getCommentUnreads: newest,
    },
  },
  Mutation: {
    fields: {
      createRoom: { keyArgs: false }, // with them its pictures, of several MB, would be part of a key
      addLinkToFavorites: json,
      removeLinkFromFavorites: json,
      updateMenuFromEdit: json,
      testSyncConnection: json,
      updateAuthServerSettings: {
        // A record of its own in the cache decodes the field itself.
        read: (stored: StoreObject | undefined) =>
          stored && !isReference(stored)
            ? { ...stored, typeSpecificProps: parseJSON(stored.typeSpecificProps) }
            : stored,
      },
    },
  },
}

/** Which kind of JSON value a field holds by these rules, if any. */
export function jsonKindOf(type: string, field: string) {
  const policy = typePolicies[type]?.fields?.[field]
  const read = typeof policy === 'object' && policy.read
  if (read === json.read) return 'JSON'
  return read === choices.read ? 'Choices' : undefined
}
