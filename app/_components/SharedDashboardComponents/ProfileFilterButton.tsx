import { faFilter } from '@fortawesome/free-solid-svg-icons/faFilter'
import { Icon } from 'kits/icons/iconIndex'
import { Row } from 'kits/settings-theme/themeIndex'
import { CountedIcon } from '~/_components/Buttons/CountedIcon'
import { type ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'

interface ProfileFilterButtonProps {
  /** The dialog that chooses the fields. */
  modalType: ModalTypes
  selectedFieldsCount: number
}

/** Stands behind the search field of a list of members, which it filters by what stands in their profiles. */
export function ProfileFilterButton({ modalType, selectedFieldsCount }: ProfileFilterButtonProps) {
  const { openModal } = useModal()
  const label = useTranslate({ id: 'filter_learners' })
  const title = (
    <Row as="span">
      <Icon icon={faFilter} size={1.5} />
      <Translate id="filter_learners" />
    </Row>
  )
  return (
    <CountedIcon count={selectedFieldsCount}>
      <Icon icon={faFilter} label={label} onClick={() => openModal(modalType, { title }, {})} />
    </CountedIcon>
  )
}
