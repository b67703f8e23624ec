import type { TenantContext } from '../context.ts'
import { pageOf } from './pageOf.ts'

/** What members have to do, as their dashboards ask for it. */
export const tasks = (_: TenantContext) => {
  const none = () => {
    const { entries, cursor } = pageOf([], {})
    return { posts: entries, users: entries, cursor }
  }
  return {
    getTasksAssignedToMe: none,
    getTasksCreatedByMe: none,
    getMyTeamTasks: none,
    getTasksAssignedToUser: none,
    getMyTeamUsers: none,
    getMyTeamXLS: () => true,
    getRoomTaskDashboard: none,
    getTaskDashboardInfo: () => ({}),
    getTaskDashboard: () => ({ taskDashboard: { posts: [] }, cursor: none().cursor }),
  }
}
