export { FoundPostItem } from './FoundPostItem'
export { PostItem, type PostItemProps } from './PostItem'
export { PostRows, type PostRowsProps } from './PostRows'
export { type OpenPost, useOpenPost } from './useOpenPost'
