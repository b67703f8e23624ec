export { useAddToBlacklist } from './useAddToBlacklist'
export { type BlacklistEntry, useBlacklist } from './useBlacklist'
export { useRemoveFromBlacklist } from './useRemoveFromBlacklist'
