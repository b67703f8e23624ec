export { RouteDelayedRedirect } from './RouteDelayedRedirect'
export { RouteLeavingGuard, StaysOverRoutes } from './RouteLeavingGuard'
export { UnsavedWorkGuard } from './UnsavedWorkGuard'
