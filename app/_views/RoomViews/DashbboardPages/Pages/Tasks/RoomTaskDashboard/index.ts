export { RoomTaskDashboard as default } from './RoomTaskDashboard'
