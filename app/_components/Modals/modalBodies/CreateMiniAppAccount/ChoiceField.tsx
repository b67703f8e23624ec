/*
 * Binds a select box to one key of the shared account state, so a choice is at once visible to the
 * other parts of the dialog.
 */
import { Select, type SelectOption } from 'kits/form-controls/formControlsIndex'
import { Translate } from '~/_translate/Translate'
import { useMiniAppAccountsContext } from './CreateMiniAppContextProvider'

interface ChoiceFieldProps {
  valueKey:
    | 'accountType'
    | 'selectedDomain'
    | 'accountSecurity'
    | 'accountAdminLevel'
    | 'miniAppSecurity'
    | 'miniAppAdminLevel'
  /** A phrase. */
  label: string
  options: SelectOption[]
}

/** Something about the new account that is chosen from a list. */
export function ChoiceField({ valueKey, label, options }: ChoiceFieldProps) {
  // The update starts from the latest state, so it keeps what other fields have reported
  // meanwhile. A key without a value is shown as an empty choice.
  const { state, onSetState } = useMiniAppAccountsContext()
  return (
    <Select
      label={<Translate id={label} />}
      options={options}
      value={state[valueKey] ?? ''}
      onChange={({ target }) => onSetState((before) => ({ ...before, [valueKey]: target.value }))}
    />
  )
}
