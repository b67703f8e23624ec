export {
  useAddBadgeToMultipleUsers,
  useAddBadgeToUser,
  useCreateBadge,
  useHideBadgeFromProfile,
  useRemoveBadgeFromUser,
  useShowBadgeInProfile,
  useUpdateBadge,
} from './mutations'
export { useAllBadges } from './query/useAllBadges'
export { useBadgeDetails } from './query/useBadgeDetails'
