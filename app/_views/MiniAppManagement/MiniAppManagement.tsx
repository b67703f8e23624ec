/*
 * Puts the screen together: the account part and the app list stand side by side under one
 * provider, through which they share the selected account, and an error boundary surrounds them
 * all.
 */
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { withProviderAroundModals } from '~/_components/Modals/withProviderAroundModals'
import { DashboardScreen } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Account } from './Account'
import { MiniAppManagementProvider } from './MiniAppContext'
import { MiniApps } from './MiniApps'

/**
 * Made once, outside of any render. Made anew in a render it would be another component each time,
 * and the selection would be lost with the remount.
 */
const Content = withProviderAroundModals(MiniAppManagementProvider)(() => (
  <>
    <Account />
    <MiniApps />
  </>
))

/** Where administrators connect hosting accounts, and look after the apps that run there. */
export const MiniAppManagement = () => (
  <ErrorBoundary>
    <DashboardScreen type="miniAppManagement" labelId="miniapp_management">
      <Content />
    </DashboardScreen>
  </ErrorBoundary>
)
