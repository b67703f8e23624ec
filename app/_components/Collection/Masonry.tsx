import { styled } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useLayoutEffect, useRef } from 'react'

/** In px: rows as low as this let each tile end where it ends. */
const ROW = 4
const GAP = 8

/** As many as there is room for, in the middle. */
export const TileColumns = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fill, min(18.5rem, 100%))',
  justifyContent: 'center',
  columnGap: GAP,
  '& > *': { gridColumn: '1 / -1', minWidth: 0 },
})
const Tiles = styled('ul')({
  display: 'grid',
  gridTemplateColumns: 'subgrid',
  gridAutoRows: ROW,
  margin: 0,
  padding: 0,
  listStyle: 'none',
})

/** Takes as many rows as its content is high. */
function Tile({ children }: { children: ReactNode }) {
  const place = useRef<HTMLLIElement>(null)
  const content = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const measure = () => {
      place.current!.style.gridRowEnd = `span ${Math.ceil((content.current!.offsetHeight + GAP) / ROW)}`
    }
    measure()
    const watch = new ResizeObserver(measure)
    watch.observe(content.current!)
    return () => watch.disconnect()
  }, [])
  return (
    <li ref={place}>
      <div ref={content}>{children}</div>
    </li>
  )
}

interface MasonryProps<Item> {
  items: Item[]
  renderItem: (item: Item) => ReactNode
  /** Stands above the tiles, as wide as they are together. */
  children?: ReactNode
}

/** Tiles of any height without gaps. None begins above the one before it, so they can be read in their order. */
export const Masonry = <Item extends { id: string }>({ items, renderItem, children }: MasonryProps<Item>) => (
  <TileColumns>
    {children}
    <Tiles>
      {items.map((item) => (
        <Tile key={item.id}>{renderItem(item)}</Tile>
      ))}
    </Tiles>
  </TileColumns>
)
