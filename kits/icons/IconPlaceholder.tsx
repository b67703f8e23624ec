import { ContentLoader } from 'kits/loaders/loaderIndex'

export interface IconPlaceholderProps {
  /** In px; without it the placeholder fills its parent. */
  size?: number
  hasDarkBackground?: boolean
  border?: string
}

export function IconPlaceholder({ size, hasDarkBackground, border }: IconPlaceholderProps) {
  const length = size === undefined ? '100%' : `${size}px`
  return (
    <span style={{ display: 'block', width: length, height: length }}>
      <ContentLoader width={length} height={length} secondary={hasDarkBackground} round={border !== 'square'} />
    </span>
  )
}
