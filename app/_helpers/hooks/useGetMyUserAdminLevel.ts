// biome-ignore lint/style/noRestrictedImports: the signed-in member is to every part what a context's value is
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { AdminLevel } from '~/types/typesIndex'

const APP_ADMIN: unknown[] = [AdminLevel.super, AdminLevel.app]
const TEAM_ADMIN: unknown[] = [...APP_ADMIN, AdminLevel.team]

/** What the signed-in member may administer. */
export function useGetMyUserAdminLevel() {
  const { adminLevel, alias } = useUser().data ?? {}
  return {
    adminLevel,
    /** The account of the tenant's support, whatever its level. */
    isAppSupport: alias?.toLowerCase() === 'appsupport',
    isSuperAdmin: adminLevel === AdminLevel.super,
    isAppAdmin: APP_ADMIN.includes(adminLevel),
    isTeamAdmin: TEAM_ADMIN.includes(adminLevel),
  }
}
