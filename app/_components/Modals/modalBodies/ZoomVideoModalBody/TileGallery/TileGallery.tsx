import { styled } from 'kits/settings-theme/themeIndex'
import { Children, type ReactNode } from 'react'
import { useTileGalleryLayout } from './useTileGalleryLayout'

const Gallery = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  placeContent: 'center',
  minHeight: 0,
  width: '100%',
  height: '100%',
})
const Box = styled('div')({ width: '100%', height: '100%' })

/** Browsers round to 1/60 px at the finest. Rounded up, the last box of a full row would wrap. */
const roundDown = (length: number) => Math.floor(length * 60) / 60

interface TileGalleryProps {
  children: ReactNode
  className?: string
  /** Width by height. */
  boxAspectRatio?: number
}

/** Shows its children in equal boxes, as large as they can be with all of them in view. */
export function TileGallery({ children, className, boxAspectRatio }: TileGalleryProps) {
  const { box, measure } = useTileGalleryLayout(Children.count(children), boxAspectRatio)
  const style = box ? { maxWidth: roundDown(box.width), maxHeight: roundDown(box.height) } : { display: 'none' }
  return (
    <Gallery className={className} ref={measure}>
      {Children.map(children, (child) => (
        <Box style={style}>{child}</Box>
      ))}
    </Gallery>
  )
}
