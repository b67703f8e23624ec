export { UserProfileAttribute, type UserProfileAttributeProps } from './UserProfileAttribute'
