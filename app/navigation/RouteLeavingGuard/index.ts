export { RouteLeavingGuard } from './RouteLeavingGuard'
