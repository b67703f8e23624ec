export { RouteDelayedRedirect } from './RouteDelayedRedirect'
export { RouteLeavingGuard } from './RouteLeavingGuard'
export { UnsavedWorkGuard } from './UnsavedWorkGuard'
