import type { AutocompleteProps } from '@mui/material/Autocomplete'
import type { FocusEventHandler, ReactNode, SyntheticEvent } from 'react'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'

type KitProps = AutocompleteProps<SearchEntity, true, boolean, boolean>
type OwnKitProps =
  | 'value'
  | 'defaultValue'
  | 'multiple'
  | 'options'
  | 'autoSelect'
  | 'open'
  | 'onOpen'
  | 'onClose'
  | 'onChange'
  | 'onInputChange'
  | 'onFocus'
  | 'renderInput'

export interface MultipleAutoCompleteProps extends Partial<Omit<KitProps, OwnKitProps>> {
  value?: SearchEntity[]
  onStateChange?: (value: SearchEntity[]) => void
  options?: SearchEntity[]
  /** Ids that are never offered. */
  suppressionList?: string[]
  /** Called once typing pauses. */
  onInputChange?: (event: SyntheticEvent | null, text: string, reason: string) => void
  /** The options come from a search and are not filtered again. */
  async?: boolean
  /** The last search has failed. The list offers another try, which calls `onInputChange` again. */
  hasFailed?: boolean
  fetchMore?: () => unknown
  /** A typed text can be chosen too. */
  allowCreateOption?: boolean
  /** What was typed counts without Enter: so it is wherever a text can be chosen, unless this is false. */
  autoSelect?: boolean
  /** A pasted list chooses all that it names; "asText" puts it into the field, commas included. */
  allowPaste?: boolean | 'asText'
  maxPasteItemsAllowed?: number
  /** -1 is no limit, 1 a single picker. */
  limitSelectOption?: number
  hideSelected?: boolean
  sortable?: boolean
  label?: ReactNode
  placeholder?: string
  width?: string | number
  padded?: boolean
  required?: boolean
  autoFocus?: boolean
  /** With `autoFocus`: the list shows by itself. */
  startsOpen?: boolean
  onFocus?: FocusEventHandler<HTMLInputElement>
  /** A locked field can be opened for a change. */
  allowChangeOption?: boolean
  changeOptionCallback?: () => void
  /** This is the full-screen copy on a phone. */
  inMobileModal?: boolean
  /** The copy learns from the field in the page by what the options have been found, or will be once they have loaded. */
  searchedText?: string
}
