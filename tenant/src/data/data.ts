import type { ThemeSettings } from '../../../kits/settings-theme/theme/themeFromSettings.ts'
import { preparedAccounts, type ResetLink } from './accounts.ts'
import { picture } from './attachments.ts'
import { createAuditLog } from './auditLog.ts'
import { awardBadges, createBadges } from './badges.ts'
import { createChats } from './chats.ts'
import { createCollections } from './collections.ts'
import { createTasks } from './createTasks.ts'
import { createTickets } from './createTickets.ts'
import { createDataSets } from './dataSets.ts'
import { createFiles } from './files.ts'
import { createForms, type FormFieldTemplate } from './forms.ts'
import { createGroups } from './groups.ts'
import { createBlacklist, createSuppressedEmails } from './mailLists.ts'
import { addMaterial } from './material.ts'
import { createMembers } from './members.ts'
import { createMenu } from './menu.ts'
import { createAWSAccounts, createMiniAppAccounts, createMiniApps } from './miniApps.ts'
import { createNewsletterJobs, createNewsletters } from './newsletters.ts'
import { createNotifications } from './notifications.ts'
import { createOrganisation } from './organisation.ts'
import type { Mail } from './outbox.ts'
import { englishPhrases } from './phrases.ts'
import { createPlugins } from './plugins.ts'
import { createPosts } from './posts.ts'
import type { Acknowledgement } from './profitCenters.ts'
import { createDeletedFolders, createRooms, settingsOf } from './rooms.ts'
import type { SavedSearch } from './savedSearches.ts'
import { createSettings } from './settings.ts'
import { createShipTasks, shareTasks } from './shipTasks.ts'
import { createTheme } from './theme.ts'

/** Everything that the tenant remembers: data of its own, made from the same seed. What holds constants is copied. */
export function createData(origin: string) {
  const members = createMembers(origin)
  const rooms = structuredClone(createRooms(origin))
  const badges = createBadges()
  awardBadges(members, badges)
  const shownRooms = rooms.filter((room) => !settingsOf(room).hidePostsFromHomefeed)
  for (const member of members)
    member.homefeedRoomIds = shownRooms.filter(({ memberIds }) => memberIds.includes(member.id)).map(({ id }) => id)
  const chats = createChats(origin)
  const groups = createGroups()
  const posts = [
    ...createPosts(rooms, origin),
    ...createTasks(members, rooms, groups),
    ...createShipTasks(members, rooms, origin),
    ...createTickets(members, rooms),
  ]
  shareTasks(posts, members, rooms)
  const files = createFiles(members)
  const dataSets = createDataSets()
  const collections = createCollections()
  return {
    /** The address under which clients reach the tenant. */
    origin,
    appSettings: createOrganisation(origin),
    themeSettings: createTheme() as ThemeSettings | undefined,
    /** The phrases of the default language. */
    languageMap: englishPhrases(),
    settings: createSettings(origin),
    members,
    /** Accounts that wait for the people whom they were made for. */
    preparedAccounts: preparedAccounts(),
    /** The mailed links to a new password, the newest last. */
    resetLinks: [] as ResetLink[],
    /** All mails, the newest last. */
    outbox: [] as Mail[],
    groups,
    blacklist: createBlacklist(),
    suppressedEmails: createSuppressedEmails(members),
    /** What clients were last told of each group, as JSON. Deleted ones stay, so that no id comes again. */
    toldGroups: new Map<number, string>(),
    badges,
    /** What administrators have done, the newest last. */
    auditLog: createAuditLog(),
    savedSearches: [] as SavedSearch[],
    rooms,
    deletedFolders: createDeletedFolders(rooms),
    chats,
    forms: structuredClone(createForms()),
    formFieldTemplates: [] as FormFieldTemplate[],
    posts,
    dataSets,
    lastDataSetValueId: dataSets.at(-1)!.values.at(-1)!.id,
    /** What members have uploaded, as it was then; posts hold copies with captions of their own. */
    attachments: [picture(origin)],
    ...addMaterial(posts, files, origin),
    /** For tests: refuses what clients send back in the form in which they have read it. */
    strict: false,
    notifications: createNotifications(members, posts, rooms),
    /** For tests: a member's unread counts by menu entry (`l42` for room 42), in place of those that the posts give. */
    unreadCounts: {} as Record<number, Record<string, number>>,
    menu: createMenu(rooms, chats, collections),
    plugins: structuredClone(createPlugins(origin)),
    collections,
    newsletters: createNewsletters(origin),
    newsletterJobs: createNewsletterJobs(),
    awsAccounts: createAWSAccounts(),
    miniAppAccounts: createMiniAppAccounts(),
    miniApps: createMiniApps(origin),
    /** What members have confirmed to have read, the newest last. */
    acknowledgements: [] as Acknowledgement[],
    /** Who wants to have mailed who has viewed a post, the newest last. */
    viewersReports: [] as { postId: number; email: string }[],
    files,
    /** What members write and read on the workbench. */
    workbenchText: {
      body: '<p>Fair winds, <strong>harbour</strong>!</p>',
      attachments: [{ id: 7, url: `${origin}/cdn/icon.svg`, typeSpecificProps: { width: 240, height: 120 } }],
    },
    /** The phones that are registered for push messages, by their own id. */
    devices: new Map<string, Record<string, unknown>>(),
  }
}
export type Data = ReturnType<typeof createData>
