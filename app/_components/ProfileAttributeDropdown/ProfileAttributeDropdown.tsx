import { Button } from 'kits/buttons/buttonIndex'
import { Input, Select } from 'kits/form-controls/formControlsIndex'
import { useEffect, useId, useRef, useState } from 'react'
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

/** Leads to where a field that the profile lacks can be made. */
function CreateAttributeButton({ name }: Pick<ProfileAttributeDropdownProps, 'name'>) {
  const { redirectToProfileForm } = useRedirectToProfileForm()
  return (
    <Button
      secondary
      width="fit-content"
      text={<Translate id="create_attribute" defaultText={'Create "%{name}"'} extraProps={{ name }} />}
      onClick={redirectToProfileForm}
    />
  )
}

export interface ProfileAttributePickerProps extends ProfileAttributeDropdownProps {
  fields: Pick<ReturnType<typeof useProfileFieldsDropdownOptions>, 'data' | 'loading' | 'error'>
}

/** For several side by side: whoever draws them reads the fields once. */
export function ProfileAttributePicker({
  value,
  name,
  onChange,
  suppressionList = [],
  fields: { data, loading, error },
}: ProfileAttributePickerProps) {
  const label = <Translate id="user_attribute_to_match" />
  const isKnown = !value || data.some((option) => option.value === value)

  const id = useId()
  const hasFocus = useRef(false)
  useEffect(() => {
    if (loading || !hasFocus.current) return
    hasFocus.current = false
    document.getElementById(id)?.focus() // a list has taken the place of the text
  }, [loading, id])

  const [isTyped, setTyped] = useState(false)
  const write: typeof onChange = (event) => {
    setTyped(true)
    onChange(event)
  }

  // Without the profile's form nobody can tell whether the field is missing there. Half a name certainly is.
  if (loading || isTyped || (error && !isKnown))
    return (
      <Input
        {...{ id, label, name, value }}
        onChange={write}
        onFocus={() => {
          hasFocus.current = true
        }}
        onBlur={() => {
          hasFocus.current = false
        }}
      />
    )
  if (!isKnown) return <CreateAttributeButton name={value} />
  const options = data.filter((option) => option.value === value || !suppressionList.includes(option.value))
  return (
    <Select
      {...{ id, label, name, value }}
      options={options.map((option) => ({ ...option, label: option.label || option.value }))}
      onChange={({ target }) => onChange({ target: { name, value: String(target.value) } })}
    />
  )
}

/** Chooses what every member's profile has, or a field of the tenant's own. One that is missing there can be made. */
export const ProfileAttributeDropdown = (props: ProfileAttributeDropdownProps) => (
  <ProfileAttributePicker {...props} fields={useProfileFieldsDropdownOptions()} />
)
