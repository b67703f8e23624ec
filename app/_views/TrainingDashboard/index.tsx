export { TrainingDashboard as default } from './TrainingDashboard/TrainingDashboard'
