/*
 * Draws the row above the badges, with a field to filter them by name and a button that opens the
 * dialog for a new one. The search word belongs to the parent, which does the filtering.
 */
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { FilterInput } from '~/_components/FilterField/FilterInput'
import { FilterRow } from '~/_components/FormElements/CardScreen'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'

interface BadgesHeaderProps {
  /**
   * Has to follow `onSearchChange`, as the row keeps no copy of the text.
   */
  searchWord: string
  onSearchChange: (searchWord: string) => void
}

export function BadgesHeader({ searchWord, onSearchChange }: BadgesHeaderProps) {
  const { openModal } = useModal()
  return (
    <FilterRow>
      <FilterInput labelId="filter_by_name" value={searchWord} onChange={onSearchChange} />
      <Button
        width="fit-content"
        text={<Translate id="create_badge" />}
        rightIcon={faPlus}
        onClick={() => openModal(ModalTypes.createNewBadge)}
      />
    </FilterRow>
  )
}
