import { Button } from 'kits/buttons/buttonIndex'
import { Input, Select } from 'kits/form-controls/formControlsIndex'
import { useState } from 'react'
import { Translate } from '~/_translate/Translate'
import { useProfileFieldsDropdownOptions } from '~/graphql/hooks/forms/query/useProfileFieldsDropdownOptions'
import { useRedirectToProfileForm } from './useRedirectToProfileForm'

interface ProfileAttributeDropdownProps {
  /** The name of a profile's field. */
  value: string
  /** Of the control, whose change event has it, too. */
  name: string
  onChange: (event: { target: { name: string; value: string } }) => void
  /** Fields that aren't offered, but for the chosen one. */
  suppressionList?: string[]
}

/** Chooses what every member's profile has, or a field of the tenant's own. One that is missing there can be made. */
export function ProfileAttributeDropdown({
  value,
  name,
  onChange,
  suppressionList = [],
}: ProfileAttributeDropdownProps) {
  const { data, loading, error } = useProfileFieldsDropdownOptions()
  const { redirectToProfileForm } = useRedirectToProfileForm()
  const label = <Translate id="user_attribute_to_match" />
  const isKnown = !value || data.some((option) => option.value === value)

  const [isTyped, setTyped] = useState(false)
  const write: typeof onChange = (event) => {
    setTyped(true)
    onChange(event)
  }

  // Without the profile's form nobody can tell whether the field is missing there. Half a name certainly is.
  if (loading || isTyped || (error && !isKnown)) return <Input {...{ label, name, value }} onChange={write} />
  if (!isKnown)
    return (
      <Button
        type="button"
        secondary
        width="fit-content"
        text={<Translate id="create_attribute" defaultText={'Create "%{name}"'} extraProps={{ name: value }} />}
        onClick={redirectToProfileForm}
      />
    )
  const options = data.filter((option) => option.value === value || !suppressionList.includes(option.value))
  return (
    <Select
      {...{ label, name, value }}
      options={options.map((option) => ({ ...option, label: option.label || option.value }))}
      onChange={({ target }) => onChange({ target: { name, value: String(target.value) } })}
    />
  )
}
