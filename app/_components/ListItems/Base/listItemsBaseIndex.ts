export { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
export { Cover, type CoverProps } from './Cover'
export { CoverIconType } from './CoverIconType'
export { CoverLabelBase, type CoverLabelBaseProps } from './CoverLabelBase'
