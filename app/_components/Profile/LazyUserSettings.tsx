import { lazyPart } from 'kits/loaders/lazyPart'
import { ProfileLoader } from './ProfileLoader'

/** For screens that show a profile only once somebody has been chosen there. */
export const LazyUserSettings = lazyPart(
  async () => ({ default: (await import('./UserSettings')).UserSettings }),
  <ProfileLoader />,
)
