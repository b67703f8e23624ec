export { SalesBoostPostView } from './SalesBoostPostView'
export { SalesBoostRoomView } from './SalesBoostRoomView'
export { useSalesBoostPlugin } from './useSalesBoostPlugin'
