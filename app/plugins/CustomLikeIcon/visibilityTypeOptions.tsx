import type { SelectOption } from 'kits/form-controls/formControlsIndex'
import { Translate } from '~/_translate/Translate'
import { VisibilityType } from './useCustomLikeIconPlugin'

/** The rooms in which a like icon shows; without a choice there are none. */
export const visibilityTypeOptions: SelectOption[] = [
  { value: '', label: '- select -' },
  { value: VisibilityType.all, label: <Translate id="all_rooms" /> },
  { value: VisibilityType.room, label: <Translate id="room" /> },
]
