export { EditImagesButtons } from './EditImagesButtons'
export { IconCoverComponent } from './IconCoverComponent'
export { ResetPicture } from './ResetPicture'
export { SelectPicture } from './SelectPicture'
