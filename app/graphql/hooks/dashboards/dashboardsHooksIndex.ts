export { useSetCustomHelpDeskDashboardFields } from './mutations/useSetCustomHelpDeskDashboardFields'
export * from './query/dashboardsQueryHooksIndex'
export { useDashboardSubscription } from './subscriptions/useDashboardSubscription'
