import { useRouteParams } from 'kits/router/Switch'
import { generatePath } from 'react-router'
import { routes } from '~/navigation/routes'

/**
 * Where members find the post again whose session has ended while they wrote: dialogs are gone by then. Nothing where the
 * page's own address leads back to it.
 */
export function usePathBack(postId: number) {
  const isOfRoute = useRouteParams().postId === `${postId}`
  return isOfRoute ? undefined : generatePath(routes.post, { postId: `${postId}` })
}
