import { useQueryParams } from '~/_helpers/location/useQueryParams'

/** The dashboard page that the address names. */
export function useRoomDashboardRouting() {
  const { page = 'details' } = useQueryParams()
  return { page, isValidPage: !!page }
}
