import { DebouncedFilter } from '~/_components/FilterField/DebouncedFilter'
import type { ModalTypes } from '~/_components/Modals/useModal'
import { ProfileFilterButton } from './ProfileFilterButton'

interface InputWithProfileFilterProps {
  /** Gets the text once typing has paused. */
  onChange: (text: string) => void
  /** By how many fields of the profile the list is filtered. */
  selectedFieldsCount: number
  /** The dialog that chooses them. */
  modalType: ModalTypes
  inputPlaceholderId?: string
  hideProfileFilter?: boolean
}

/** Filters a list of members by a text, and by what stands in their profiles. */
export const InputWithProfileFilter = ({
  onChange,
  selectedFieldsCount,
  modalType,
  inputPlaceholderId,
  hideProfileFilter = false,
}: InputWithProfileFilterProps) => (
  <DebouncedFilter
    labelId={inputPlaceholderId || undefined}
    onChange={onChange}
    delay={800}
    padded
    suffix={!hideProfileFilter && <ProfileFilterButton {...{ modalType, selectedFieldsCount }} />}
  />
)
