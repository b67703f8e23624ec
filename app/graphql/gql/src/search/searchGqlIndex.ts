export { SEARCH } from './query/search'
export { SEARCH_FOR_EVENTS } from './query/searchForEvents'
export { SEARCH_FOR_MEMBER_BY_EMAIL } from './query/searchForMemberByEmail'
