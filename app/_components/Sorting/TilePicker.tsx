import { DragDropProvider, useDragDropMonitor } from '@dnd-kit/react'
import { intersectionBy, unionBy } from 'es-toolkit'
import { styled } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { AutoComplete } from '~/_components/AutoComplete/AutoComplete'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { orderAfterDrop } from './orderAfterDrop'
import { useSpokenSorting } from './useSpokenSorting'

const Frame = styled('div')({ width: '100%' })
/** In columns, or the arrow to the right would find a tile of the next row the nearest. */
const Tiles = styled('div')({ display: 'grid', marginBottom: '1rem', '&:empty': { display: 'none' } })

/** The provider would have the drag wait for what its own `onDragStart` draws, and the first arrow would do nothing. */
function DragStart({ onDragStart }: { onDragStart: () => void }) {
  useDragDropMonitor({ onDragStart })
  return null
}

const idOf = ({ id }: SearchEntity) => id

interface TilePickerProps<Entity> {
  label: ReactNode
  /** All that can be chosen. */
  options: Entity[]
  chosen: Entity[]
  onChange: (chosen: Entity[]) => void
  /** Stays chosen. */
  isLocked?: (entity: Entity) => boolean
  /** As CSS has them. */
  columns: string
  gap: string
  /** How the columns are spread. */
  position?: string
  /** Its tile takes part by `useSortable` with the entity's id and this index. */
  renderTile: (entity: Entity, place: { index: number; onRemove: () => void }) => ReactNode
}

/** What is chosen stands above the picker as tiles, which are put in order: by dragging, or with the space bar and the arrows. */
export function TilePicker<Entity extends SearchEntity>({
  label,
  options,
  chosen,
  onChange,
  isLocked = () => false,
  columns,
  gap,
  position,
  renderTile,
}: TilePickerProps<Entity>) {
  const plugins = useSpokenSorting()
  const frame = useRef<HTMLDivElement>(null)
  const tiles = useRef<HTMLDivElement>(null)
  /** What stood there when a drag began. It stays until the drop: places would mean something else in a newer list. */
  const [held, setHeld] = useState<Entity[]>()
  const shown = held ?? chosen
  const remove = (index: number) => {
    const handles = tiles.current!.querySelectorAll<HTMLElement>('[tabindex]')
    const next = handles[index + 1] ?? handles[index - 1] ?? frame.current!
    next.focus({ preventScroll: true }) // the button goes, and would take the focus along
    onChange(chosen.filter((_, at) => at !== index))
  }

  /** The picker adds at the end, and takes out: with Backspace the last one, whichever that is. */
  const pick = (picked: SearchEntity[]) => {
    const ids = new Set(picked.map(({ id }) => id))
    const added = picked.filter(({ id }) => !chosen.some((entity) => entity.id === id)) as Entity[]
    const kept = chosen.filter((entity) => isLocked(entity) || ids.has(entity.id))
    onChange([...kept, ...added]) // also when that is what was there: the picker has taken it out of its own list
  }
  return (
    <Frame ref={frame} tabIndex={-1}>
      <DragDropProvider
        plugins={plugins}
        onDragEnd={(event) => {
          const order = orderAfterDrop(shown, event)
          // at once, or the old order would come back for a moment
          flushSync(() => {
            setHeld(undefined)
            if (order !== shown) onChange(unionBy(intersectionBy(order, chosen, idOf), chosen, idOf))
          })
        }}
      >
        <DragStart onDragStart={() => setHeld(chosen)} />
        <Tiles ref={tiles} style={{ gridTemplateColumns: columns, gap, justifyContent: position }}>
          {shown.map((entity, index) => renderTile(entity, { index, onRemove: () => remove(index) }))}
        </Tiles>
      </DragDropProvider>
      <AutoComplete multiple hideSelected label={label} options={options} value={chosen} onStateChange={pick} />
    </Frame>
  )
}
