/*
 * Picks the dashboard for the type of the post and hands it the options in their list form. A type
 * without an entry in the map gets the default dashboard, and a missing default answer becomes 0.
 */
import { ownValue } from 'kits/react-tools/ownValue'
import { getOptions } from '../getOptions'
import { dashboardMap } from './dashboardMap'
import type { ViewerInputDashboardProps } from './ViewerInputDashboard'
import { ViewerInputDefaultDashboard } from './ViewerInputDefaultDashboard'

export default function DashboardOfType({ post, options }: ViewerInputDashboardProps) {
  const Dashboard = ownValue(dashboardMap, post.type) ?? ViewerInputDefaultDashboard
  return (
    <Dashboard
      postId={post.id}
      options={getOptions({ fieldOptions: options, isListLabel: true })}
      defaultOption={options?.defaultValue ?? 0}
    />
  )
}
