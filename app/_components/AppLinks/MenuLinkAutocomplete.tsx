import { useSortable } from '@dnd-kit/react/sortable'
import { styled } from 'kits/settings-theme/themeIndex'
import { type ComponentProps, type ReactNode, useMemo } from 'react'
import { TilePicker } from '~/_components/Sorting/TilePicker'
import { useTranslate } from '~/_translate/useTranslate'
import type { MenuItem } from '~/graphql/hooks/menu'
import { getSearchMenuLinkEntity, type SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { IconLink } from './IconLink'

const Place = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.25rem',
  '&[data-dnd-placeholder]': { opacity: 0.3 },
})

interface SortableTileProps extends ComponentProps<typeof IconLink> {
  id: string
  index: number
  children?: ReactNode
}

function SortableTile({ id, index, children, ...tile }: SortableTileProps) {
  const { ref, handleRef } = useSortable({ id, index, data: { name: tile.value }, transition: { duration: 200 } })
  return (
    <Place ref={ref}>
      <IconLink {...tile} handleRef={handleRef} />
      {children}
    </Place>
  )
}

/** A link of the menu that was chosen, with what counts for it in this list. */
export interface ChosenMenuLink extends MenuItem {
  /** It can't be taken out. */
  locked?: boolean
  adminLocked?: boolean
}

interface MenuLinkAutocompleteProps {
  label?: string
  /** All that can be chosen. */
  links: MenuItem[]
  selectedLinks: ChosenMenuLink[]
  onChange: (chosen: SearchEntity[]) => void
  /** What is decided of a chosen link stands below its tile. */
  renderBelow?: (link: MenuItem) => ReactNode
  /** How the tiles are spread in their row. */
  position?: string
  showAdminLockToggle?: boolean
  /** Gets the id of the menu's link. */
  onToggleAdminLock?: (id: string) => void
}

/** Chooses links of the menu, and puts them in order. */
export default function MenuLinkAutocomplete({
  label,
  links,
  selectedLinks,
  onChange,
  renderBelow,
  position,
  showAdminLockToggle,
  onToggleAdminLock,
}: MenuLinkAutocompleteProps) {
  const addApps = useTranslate({ id: 'add_apps', defaultText: 'Add apps' })
  const options = useMemo(() => links.map((link) => getSearchMenuLinkEntity({ link })), [links])
  const chosen = useMemo(() => selectedLinks.map((link) => getSearchMenuLinkEntity({ link })), [selectedLinks])
  return (
    <TilePicker<SearchEntity>
      {...{ options, chosen, onChange, position }}
      label={label ?? addApps}
      columns="repeat(auto-fit, 7rem)"
      gap="0.5rem"
      isLocked={({ typeSpecificProps }) => !!typeSpecificProps.locked}
      renderTile={(entity, place) => {
        const { id, iconUrl, svgIcon, value, locked, adminLocked } = entity.typeSpecificProps as ChosenMenuLink
        return (
          <SortableTile
            key={entity.id}
            id={entity.id}
            {...place}
            {...{ iconUrl, svgIcon, value, locked, adminLocked, showAdminLockToggle }}
            onToggleAdminLock={() => onToggleAdminLock?.(id)}
          >
            {renderBelow?.(entity.typeSpecificProps)}
          </SortableTile>
        )
      }}
    />
  )
}
