import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { SearchEntityType } from '~/types/typesIndex'
import { useFindBadge } from '../pickers/useFindBadge'
import { usePicked } from '../pickers/usePicked'
import type { SearchFieldProps } from '../SearchFieldProps'

/** The server knows the badge of a search by one name, whatever the form calls its field. */
export const BadgeField = ({ label }: SearchFieldProps) => (
  <AsyncSearchAutoComplete label={label} type={SearchEntityType.badge} {...usePicked('badgeId', useFindBadge())} />
)
