export { UserAttributesForm } from './UserAttributesForm'
