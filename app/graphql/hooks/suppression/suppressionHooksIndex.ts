export { useDeleteSuppressionEmailList } from './useDeleteSuppressionEmailList'
export { type SuppressedEmail, useGetSuppressionEmailList } from './useGetSuppressionEmailList'
