import { useUnsentFilmEnds } from '~/graphql/hooks/tracking/mutations/useUnsentFilmEnds'

export function UnsentReports() {
  useUnsentFilmEnds()
  return null
}
