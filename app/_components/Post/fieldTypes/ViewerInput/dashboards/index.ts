export { ViewerInputDashboard } from './ViewerInputDashboard'
