export { EditImagesButtons } from './EditImagesButtons'
export { IconCoverComponent } from './IconCoverComponent'
