export { RoomViews, RoomViews as default } from './RoomViews'
