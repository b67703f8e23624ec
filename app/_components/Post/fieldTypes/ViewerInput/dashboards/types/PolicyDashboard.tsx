/*
 * Presets the default dashboard for policies; the fixed props follow the spread, so they override
 * the caller's.
 */
import type { DashboardProps } from '../DashboardSettings'
import { ViewerInputDefaultDashboard } from '../ViewerInputDefaultDashboard'

export const PolicyDashboard = (props: DashboardProps) => (
  <ViewerInputDefaultDashboard {...props} title="Policy Admin Panel" hideProgress hideManageButton renotifyOption={0} />
)
