/*
 * Presets the default dashboard for trainings; the fixed props follow the spread, so they override
 * the caller's.
 */
import type { DashboardProps, Management } from '../DashboardSettings'
import { ViewerInputDefaultDashboard } from '../ViewerInputDefaultDashboard'

/**
 * Built once outside the component, so each render hands down the same object.
 */
const management: Management = { title: 'Manage Trainees', placeholder: 'Find trainee' }

export const TrainingDashboard = (props: DashboardProps) => (
  <ViewerInputDefaultDashboard
    {...props}
    title="Training Admin Panel"
    completionResponseFilter={1}
    hideDownloadButton
    management={management}
    renotifyOption={0}
  />
)
