import { Accessibility, Feedback } from '@dnd-kit/dom'
import { DragDropProvider } from '@dnd-kit/react'
import { useSortable } from '@dnd-kit/react/sortable'
import { styled } from 'kits/settings-theme/themeIndex'
import { type ComponentProps, useMemo, useRef } from 'react'
import { AutoComplete } from '~/_components/AutoComplete/AutoComplete'
import { orderAfterDrop } from '~/_components/Sorting/orderAfterDrop'
import { useSpokenSorting } from '~/_components/Sorting/useSpokenSorting'
import { useTranslate } from '~/_translate/useTranslate'
import type { MenuItem } from '~/graphql/hooks/menu'
import { getSearchMenuLinkEntity, type SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { IconLink } from './IconLink'

/** In columns, or the arrow to the right would find a tile of the next row the nearest. */
const Tiles = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fit, 7rem)',
  gap: '0.5rem',
  marginBottom: '1rem',
  '&:empty': { display: 'none' },
})

function SortableTile({ id, index, ...tile }: ComponentProps<typeof IconLink> & { id: string; index: number }) {
  const { ref, handleRef } = useSortable({ id, index, data: { name: tile.value }, transition: { duration: 200 } })
  return <IconLink {...tile} ref={ref} handleRef={handleRef} />
}

/** A link of the menu that was chosen, with what counts for it in this list. */
export interface ChosenMenuLink extends MenuItem {
  /** It can't be taken out. */
  locked?: boolean
  adminLocked?: boolean
}

interface MenuLinkAutocompleteProps {
  /** All that can be chosen. */
  links: MenuItem[]
  selectedLinks: ChosenMenuLink[]
  onChange: (chosen: SearchEntity[]) => void
  /** How the tiles are spread in their row. */
  position?: string
  showAdminLockToggle?: boolean
  /** Gets the id of the menu's link. */
  onToggleAdminLock?: (id: string) => void
}

/** Chooses links of the menu, which are put in order as tiles: by dragging, or with the space bar and the arrows. */
export default function MenuLinkAutocomplete({
  links,
  selectedLinks,
  onChange,
  position,
  showAdminLockToggle,
  onToggleAdminLock,
}: MenuLinkAutocompleteProps) {
  const spokenSorting = useSpokenSorting()
  const label = useTranslate({ id: 'add_apps', defaultText: 'Add apps' })
  const options = useMemo(() => links.map((link) => getSearchMenuLinkEntity({ link })), [links])
  const chosen = useMemo(() => selectedLinks.map((link) => getSearchMenuLinkEntity({ link })), [selectedLinks])
  const isLocked = ({ typeSpecificProps }: SearchEntity) => !!typeSpecificProps.locked

  const tiles = useRef<HTMLDivElement>(null)
  const remove = (index: number) => {
    const handles = tiles.current!.querySelectorAll<HTMLElement>('[tabindex]')
    const next = handles[index + 1] ?? handles[index - 1]
    next?.focus({ preventScroll: true }) // the button goes, and would take the focus along
    onChange(chosen.filter((_, at) => at !== index))
  }

  /** The picker adds at the end, and takes out: with Backspace the last one, whichever that is. */
  const pick = (picked: SearchEntity[]) => {
    const ids = new Set(picked.map(({ id }) => id))
    const added = picked.filter(({ id }) => !chosen.some((entity) => entity.id === id))
    const kept = chosen.filter((entity) => isLocked(entity) || ids.has(entity.id))
    onChange([...kept, ...added]) // also when that is what was there: the picker has taken it out of its own list
  }
  return (
    <div style={{ width: '100%' }}>
      <DragDropProvider
        plugins={(plugins) => [
          ...plugins.filter((plugin) => plugin !== Accessibility && plugin !== Feedback),
          spokenSorting,
          Feedback.configure({ feedback: 'clone' }),
        ]}
        onDragEnd={(event) => {
          const order = orderAfterDrop(chosen, event)
          if (order !== chosen) onChange(order)
        }}
      >
        <Tiles ref={tiles} style={{ justifyContent: position }}>
          {chosen.map((entity, index) => {
            const { id, iconUrl, svgIcon, value, locked, adminLocked } = entity.typeSpecificProps as ChosenMenuLink
            return (
              <SortableTile
                key={entity.id}
                id={entity.id}
                index={index}
                {...{ iconUrl, svgIcon, value, locked, adminLocked, showAdminLockToggle }}
                onRemove={() => remove(index)}
                onToggleAdminLock={() => onToggleAdminLock?.(id)}
              />
            )
          })}
        </Tiles>
      </DragDropProvider>
      <AutoComplete multiple hideSelected label={label} options={options} value={chosen} onStateChange={pick} />
    </div>
  )
}
