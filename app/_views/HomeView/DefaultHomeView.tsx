/*
 * Chooses the home page from the tenant's plugins, inside an error boundary that keeps a failure
 * from spreading.
 */
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { Loader } from 'kits/loaders/loaderIndex'
import { HomePage, useHomePagePlugin } from '~/plugins/HomePage/homePageIndex'
import { HomeScreen } from '~/plugins/HomeScreen/HomeScreen'
import { useHomeScreenPlugin } from '~/plugins/HomeScreen/useHomeScreenPlugin'
import { HomeDetails } from './HomeDetails'

function Page() {
  const { data: homePages, loading } = useHomePagePlugin()
  const { isHomeScreenActive } = useHomeScreenPlugin()
  if (loading) return <Loader size={75} />
  // Only the first HomePage plugin is asked, and its new design goes before an active HomeScreen.
  // Loading is handled earlier, since an unfinished list could pick the wrong page.
  if (homePages[0]?.typeSpecificProps?.isNewDesign) return <HomePage />
  return isHomeScreenActive ? <HomeScreen /> : <HomeDetails />
}

/** What stands beside the home feed while no post is open. */
export const DefaultHomeView = () => (
  <ErrorBoundary>
    <Page />
  </ErrorBoundary>
)
