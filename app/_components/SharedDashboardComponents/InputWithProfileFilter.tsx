import { DebouncedFilter } from '~/_components/FilterField/DebouncedFilter'
import type { ModalTypes } from '~/_components/Modals/useModal'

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
export const InputWithProfileFilter = ({ onChange, inputPlaceholderId }: InputWithProfileFilterProps) => (
  <DebouncedFilter labelId={inputPlaceholderId} value="" onChange={onChange} />
)
