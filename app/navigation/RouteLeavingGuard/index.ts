export { RouteDelayedRedirect } from './RouteDelayedRedirect'
export { RouteLeavingGuard } from './RouteLeavingGuard'
