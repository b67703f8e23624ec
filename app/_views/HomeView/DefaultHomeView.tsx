import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { Loader } from 'kits/loaders/loaderIndex'
import { HomeScreen } from '~/plugins/HomeScreen/HomeScreen'
import { useHomeScreenPlugin } from '~/plugins/HomeScreen/useHomeScreenPlugin'
import { HomeDetails } from './HomeDetails'

/** What stands beside the home feed while no post is open. */
export function DefaultHomeView() {
  const { isHomeScreenActive, loading } = useHomeScreenPlugin()
  return (
    <ErrorBoundary>
      {loading ? <Loader size={75} /> : isHomeScreenActive ? <HomeScreen /> : <HomeDetails />}
    </ErrorBoundary>
  )
}
