import { useRouteParams } from 'kits/router/Switch'

/** The room of the address, as text. */
export const useRoomIdFromParams = () => useRouteParams().roomId ?? ''
