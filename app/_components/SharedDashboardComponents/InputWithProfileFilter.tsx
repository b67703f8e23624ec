import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { DebouncedFilter } from '~/_components/FilterField/DebouncedFilter'
import type { ModalTypes } from '~/_components/Modals/useModal'
import { ProfileFilterButton } from './ProfileFilterButton'

/** The field and its icons keep room for some words: on phones what stands beside it goes below. */
const Row = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  columnGap: '0.5rem',
  '& > .input-wrapper': { flex: '1 1 17rem', width: 'auto', minWidth: 0 },
})

interface InputWithProfileFilterProps {
  /** Gets the text once typing has paused. */
  onChange: (text: string) => void
  /** By how many fields of the profile the list is filtered. */
  selectedFieldsCount: number
  /** The dialog that chooses them. */
  modalType: ModalTypes
  inputPlaceholderId?: string
  hideProfileFilter?: boolean
  /** Stands beside the field. */
  children?: ReactNode
}

/** Filters a list of members by a text, and by what stands in their profiles. */
export const InputWithProfileFilter = ({
  onChange,
  selectedFieldsCount,
  modalType,
  inputPlaceholderId,
  hideProfileFilter = false,
  children,
}: InputWithProfileFilterProps) => (
  <Row>
    <DebouncedFilter
      labelId={inputPlaceholderId || undefined}
      onChange={onChange}
      delay={800}
      padded
      suffix={!hideProfileFilter && <ProfileFilterButton {...{ modalType, selectedFieldsCount }} />}
    />
    {children}
  </Row>
)
