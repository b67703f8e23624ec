import type { TenantContext } from '../context.ts'
import { acknowledgements } from './acknowledgements.ts'
import { answers } from './answers.ts'
import { appAnalytics } from './appAnalytics.ts'
import { attachments } from './attachments.ts'
import { auditLog } from './auditLog.ts'
import { badges } from './badges.ts'
import { chats } from './chats.ts'
import { collections } from './collections.ts'
import { comments } from './comments.ts'
import { dataSets } from './dataSets.ts'
import { events } from './events.ts'
import { externalSync } from './externalSync.ts'
import { follows } from './follows.ts'
import { formChanges } from './formChanges.ts'
import { forms } from './forms.ts'
import { groupChanges } from './groupChanges.ts'
import { groups } from './groups.ts'
import { helpDesks } from './helpDesks.ts'
import { homefeedApps } from './homefeedApps.ts'
import { keywordSearch } from './keywordSearch.ts'
import { mailLists } from './mailLists.ts'
import { memberChanges } from './memberChanges.ts'
import { members } from './members.ts'
import { menu } from './menu.ts'
import { miniApps } from './miniApps.ts'
import { newsletters } from './newsletters.ts'
import { notifications } from './notifications.ts'
import { permissions } from './permissions.ts'
import { plugins } from './plugins.ts'
import { policies } from './policies.ts'
import { postChanges } from './postChanges.ts'
import { postLists } from './postLists.ts'
import { posts } from './posts.ts'
import { postWriting } from './postWriting.ts'
import { presence } from './presence.ts'
import { roomAnalytics } from './roomAnalytics.ts'
import { roomChanges } from './roomChanges.ts'
import { roomMembers } from './roomMembers.ts'
import { rooms } from './rooms.ts'
import { savedSearches } from './savedSearches.ts'
import { search } from './search.ts'
import { searchResults } from './searchResults.ts'
import { settings } from './settings.ts'
import { tasks } from './tasks.ts'
import { trainings } from './trainings.ts'
import { translation } from './translation.ts'

/** The root fields of every domain. Records are plain; GraphQL's default resolvers read their fields. */
export const resolvers = (tenant: TenantContext) => ({
  ...members(tenant),
  ...memberChanges(tenant),
  ...permissions(tenant),
  ...mailLists(tenant),
  ...badges(tenant),
  ...presence(tenant),
  ...notifications(tenant),
  ...posts(tenant),
  ...postLists(tenant),
  ...postChanges(tenant),
  ...postWriting(tenant),
  ...answers(tenant),
  ...attachments(tenant),
  ...events(tenant),
  ...comments(tenant),
  ...translation(tenant),
  ...acknowledgements(tenant),
  ...forms(tenant),
  ...formChanges(tenant),
  ...dataSets(tenant),
  ...rooms(tenant),
  ...roomChanges(tenant),
  ...roomMembers(tenant),
  ...chats(tenant),
  ...groups(tenant),
  ...groupChanges(tenant),
  ...search(tenant),
  ...searchResults(tenant),
  ...keywordSearch(tenant),
  ...savedSearches(tenant),
  ...follows(tenant),
  ...settings(tenant),
  ...externalSync(tenant),
  ...menu(tenant),
  ...plugins(tenant),
  ...homefeedApps(tenant),
  ...tasks(tenant),
  ...trainings(tenant),
  ...helpDesks(tenant),
  ...policies(tenant),
  ...roomAnalytics(tenant),
  ...appAnalytics(tenant),
  ...auditLog(tenant),
  ...newsletters(tenant),
  ...collections(tenant),
  ...miniApps(tenant),
})
