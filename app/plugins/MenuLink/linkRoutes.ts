import { matchPatterns } from 'kits/router/Switch'
import { routes } from '~/navigation/routes'

/** The paths of the client's own screens. */
export const allRoutesToMatch = Object.values(routes)

export const withSlash = (route: string) => (route.startsWith('/') ? route : `/${route}`)

/** Whether a screen of the client has exactly this path. A slash at the end counts. */
export const isReserved = (route: string) =>
  allRoutesToMatch.some(
    (pattern) => pattern.endsWith('/') === route.endsWith('/') && matchPatterns(pattern, true, route),
  )

/** Routes that differ in nothing else lead to the same page. */
const toAddress = (route: string) => withSlash(route).replace(/\/+$/, '').toLowerCase()

export const isTaken = (route: string, others: string[]) =>
  others.some((other) => toAddress(other) === toAddress(route))

/** A route for a new link. Labels that make the same one are told apart by a number. */
export function makeRoute(label: string, others: string[]) {
  const name = label
    .toLowerCase()
    .replace(/\s/g, '_')
    .replace(/[^a-z0-9_]/g, '')
  let route = `/created/${name}`
  for (let number = 2; isTaken(route, others); number++) route = `/created/${name && `${name}_`}${number}`
  return route
}
