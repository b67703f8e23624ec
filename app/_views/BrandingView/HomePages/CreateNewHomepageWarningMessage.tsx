/*
 * Words the warning in the dialog for a new home page, with the counts of active and inactive
 * pages and a link to the plugin manager that carries the search for home pages in its query.
 */
import { Link } from 'react-router'
import { useMakeWayForRoute } from '~/_components/Modals/useMakeWayForRoute'
import { routes } from '~/navigation/routes'

interface CreateNewHomepageWarningMessageProps {
  activeCount: number
  inactiveCount: number
}

/**
 * Only 1 takes the singular: 0 and 2 both give "homepages".
 */
const wordFor = (count: number) => (count === 1 ? 'homepage' : 'homepages')

/** Says that there are home pages already, which may do. */
export function CreateNewHomepageWarningMessage({ activeCount, inactiveCount }: CreateNewHomepageWarningMessageProps) {
  useMakeWayForRoute()
  return (
    <>
      <p>
        Your already have {activeCount} active {wordFor(activeCount)} and {inactiveCount} inactive{' '}
        {wordFor(inactiveCount)}.
      </p>
      <p>
        You can view all of your homepages with <Link to={`${routes.customPlugins}?q=HomePage`}>Plugin Manager</Link>.
      </p>
      <p>
        <strong>Are you sure you want create new homepage</strong>
      </p>
    </>
  )
}
