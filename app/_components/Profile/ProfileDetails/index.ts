export { ProfileDetails } from './ProfileDetails'
