export { MemberDetails as default } from './MemberDetails'
