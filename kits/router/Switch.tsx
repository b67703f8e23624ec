import { mapValues } from 'es-toolkit/object'
import { Children, createContext, isValidElement, type ReactElement, type ReactNode, useContext } from 'react'
import { generatePath, matchPath, Navigate, useLocation } from 'react-router'

type RouteProps = { path?: string | readonly string[]; exact?: boolean; children?: ReactNode }
type RedirectProps = { from?: string; to: string }

const Params = createContext<Record<string, string | undefined>>({})
/** The parameters of the nearest route's match. */
export const useRouteParams = () => useContext(Params)

/** What can't be decoded stays as it is, and so does a slash within a segment: that one the router's matcher decodes. */
function decodeSegment(segment: string) {
  try {
    const encoded = segment.replace(/%(?![\da-f]{2})/gi, '%25') // browsers leave a typed "%" alone
    return decodeURIComponent(encoded).replaceAll('/', '%2F')
  } catch {
    return segment
  }
}
const decodePath = (path: string) => path.split('/').map(decodeSegment).join('/')

/**
 * Links may tell a name behind an id, such as "12-general": the id is the whole number that it begins with. Authors write
 * those of "altPostId" themselves, such as "2027-safety".
 */
const readParameter = (text: string | undefined, name: string) =>
  (name.endsWith('Id') && name !== 'altPostId' && /^0*(\d+)/.exec(text ?? '')?.[1]) || text

/**
 * The parameters of the first pattern that a path fits, in plain text; nothing when it fits none. The browser encodes
 * paths, while patterns are as somebody has typed them.
 */
export const matchPatterns = (path: string | readonly string[] | undefined, exact: boolean, pathname: string) => {
  if (path === undefined) return {}
  for (const pattern of [path].flat()) {
    const found = matchPath({ path: decodePath(pattern), end: exact }, decodePath(pathname))
    if (found) return mapValues(found.params, readParameter)
  }
  return undefined
}

/** Renders its children while the path matches. */
export function Route({ children }: RouteProps) {
  return children
}

/** Replaces a path that starts with `from` by `to`, with the parameters of the match filled in. What follows the path stays. */
export function Redirect({ to }: RedirectProps) {
  const { search, hash } = useLocation()
  return <Navigate replace to={{ pathname: generatePath(to, useRouteParams()), search, hash }} />
}

/** Renders the first child whose pattern matches, in the order given. A pattern matches longer paths too, unless exact. */
export function Switch({ children }: { children: ReactNode }) {
  const { pathname } = useLocation()
  for (const child of Children.toArray(children)) {
    if (!isValidElement(child)) continue
    const { path, from, exact = false } = (child as ReactElement<RouteProps & RedirectProps>).props
    const params = matchPatterns(path ?? from, exact, pathname)
    if (params) return <Params value={params}>{child}</Params>
  }
  return null
}
