/*
 * The shared dashboard with the settings for tasks: "Completed" counts towards the progress, and
 * the members listed under "Not Started" can be reminded.
 */
import type { DashboardProps, Management } from '../DashboardSettings'
import { ViewerInputDefaultDashboard } from '../ViewerInputDefaultDashboard'

const management: Management = { title: 'Manage Assignees', placeholder: 'Find an assignee' }

export const GroupTaskDashboard = (props: DashboardProps) => (
  <ViewerInputDefaultDashboard
    {...props}
    title="Completion Tracking"
    completionResponseFilter="Completed"
    progressTextSuffix="Tasks completed"
    management={management}
    renotifyOption="Not Started"
  />
)
