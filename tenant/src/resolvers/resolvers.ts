import type { TenantContext } from '../context.ts'
import { attachments } from './attachments/attachments.ts'
import { chats } from './chat/chats.ts'
import { presence } from './chat/presence.ts'
import { appAnalytics } from './dashboards/appAnalytics.ts'
import { helpDesks } from './dashboards/helpDesks.ts'
import { policies } from './dashboards/policies.ts'
import { roomAnalytics } from './dashboards/roomAnalytics.ts'
import { tasks } from './dashboards/tasks.ts'
import { trainings } from './dashboards/trainings.ts'
import { answers } from './events/answers.ts'
import { events } from './events/events.ts'
import { dataSets } from './forms/dataSets.ts'
import { formChanges } from './forms/formChanges.ts'
import { forms } from './forms/forms.ts'
import { badges } from './members/badges.ts'
import { groupChanges } from './members/groupChanges.ts'
import { groups } from './members/groups.ts'
import { mailLists } from './members/mailLists.ts'
import { memberChanges } from './members/memberChanges.ts'
import { members } from './members/members.ts'
import { permissions } from './members/permissions.ts'
import { collections } from './menu/collections.ts'
import { menu } from './menu/menu.ts'
import { homefeedApps } from './plugins/homefeedApps.ts'
import { miniApps } from './plugins/miniApps.ts'
import { plugins } from './plugins/plugins.ts'
import { acknowledgements } from './posts/acknowledgements.ts'
import { comments } from './posts/comments.ts'
import { notifications } from './posts/notifications.ts'
import { postChanges } from './posts/postChanges.ts'
import { postLists } from './posts/postLists.ts'
import { posts } from './posts/posts.ts'
import { translation } from './posts/translation.ts'
import { postWriting } from './postWriting/postWriting.ts'
import { roomChanges } from './rooms/roomChanges.ts'
import { roomMembers } from './rooms/roomMembers.ts'
import { rooms } from './rooms/rooms.ts'
import { follows } from './search/follows.ts'
import { keywordSearch } from './search/keywordSearch.ts'
import { savedSearches } from './search/savedSearches.ts'
import { search } from './search/search.ts'
import { searchResults } from './search/searchResults.ts'
import { auditLog } from './settings/auditLog.ts'
import { externalSync } from './settings/externalSync.ts'
import { newsletters } from './settings/newsletters.ts'
import { settings } from './settings/settings.ts'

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
