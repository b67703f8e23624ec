export { ImageCropSelector, type ImageCropSelectorProps } from './ImageCropSelector'
export { ImageCropSelectorWithPreview, type ImageCropSelectorWithPreviewProps } from './ImageCropSelectorWithPreview'
