import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { FilterInput } from '~/_components/FilterField/FilterInput'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'

const Row = styled('div')({ display: 'flex', gap: '0.5rem', marginBottom: '0.5rem' })
const NewButton = styled(Button)({ flex: 'none', whiteSpace: 'nowrap' })

interface BadgesHeaderProps {
  searchWord: string
  onSearchChange: (searchWord: string) => void
}

export function BadgesHeader({ searchWord, onSearchChange }: BadgesHeaderProps) {
  const { openModal } = useModal()
  return (
    <Row>
      <FilterInput labelId="filter_by_name" value={searchWord} onChange={onSearchChange} />
      <NewButton
        type="button"
        width="fit-content"
        text={<Translate id="create_badge" />}
        rightIcon={faPlus}
        onClick={() => openModal(ModalTypes.createNewBadge)}
      />
    </Row>
  )
}
