import { enumeration } from '~/types/enumeration'

/** What a dashboard is about: the pages of rooms first, then those of the whole tenant. */
export const DashboardPageType = enumeration(
  'details',
  'analytics',
  'events',
  'helpdesk',
  'policy',
  'tasks',
  'training',
  'appAnalytics',
  'trainingDashboard',
  'collection',
  'miniAppManagement',
  'groupManagement',
  'roomToGroup',
  'languages',
  'homefeed',
)
export type DashboardPageType = keyof typeof DashboardPageType
