export { ADD_TO_BLACKLIST } from './addToBlacklist'
export { GET_BLACKLIST } from './getBlacklist'
export { REMOVE_FROM_BLACKLIST } from './removeFromBlacklist'
