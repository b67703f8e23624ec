export { HomeFeedApps } from './HomeFeedApps'
export { HomeFeedAppsSettings } from './HomeFeedAppsSettings'
