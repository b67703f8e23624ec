import { useRouteParams } from 'kits/router/Switch'

/** The room of the address, as text. Older links have a query within the id. */
export const useRoomIdFromParams = () => useRouteParams().roomId?.split('?')[0] ?? ''
