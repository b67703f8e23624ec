import type { ComponentType } from 'react'
import type { DashboardProps } from './DashboardSettings'
import { EventDashboard } from './types/EventDashboard'
import { GroupTaskDashboard } from './types/GroupTaskDashboard'
import { PolicyDashboard } from './types/PolicyDashboard'
import { TrainingDashboard } from './types/TrainingDashboard'

/** By the type of the post; all others have the default one. */
export const dashboardMap: Partial<Record<string, ComponentType<DashboardProps>>> = {
  event: EventDashboard,
  task: GroupTaskDashboard,
  policy: PolicyDashboard,
  training: TrainingDashboard,
}
