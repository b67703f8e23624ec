export { useDeleteSubtitle } from './useDeleteSubtitle'
export { useUpdateSubtitleLabel } from './useUpdateSubtitleLabel'
