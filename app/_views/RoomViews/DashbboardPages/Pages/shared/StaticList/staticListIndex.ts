export { AssigneeType } from './AssigneeType'
export { StaticList } from './StaticList'
