/*
 * Shows selects, checkboxes, switches and a radio group in their normal, disabled, locked and
 * invalid states. Most of them keep their own value from a default; the first select and the two
 * switches are controlled from state here. The second switch plays the part of a slow save,
 * putting the first one into its loading state.
 */
import { Checkbox, Select, type SelectOption, Switch } from 'kits/form-controls/formControlsIndex'
import { Row, T6 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { Radio } from '~/_components/Radio/radioIndex'
import { Section } from '../Section'

/**
 * Shared by two selects: "Room" can change its choice, while "Frozen" is disabled and stays on
 * value 1, "Design". The overlong label, the group label and the disabled entry are there to be
 * seen in the open list.
 */
const rooms: SelectOption[] = [
  { value: '', label: 'Any room' },
  { value: 'teams', label: 'Teams', isGroupLabel: true },
  { value: 1, label: 'Design', suboption: true },
  {
    value: 2,
    label: 'Everything about the move to the new office, its floors, its desks and its kitchen',
    suboption: true,
  },
  { value: 3, label: 'Archive', disabled: true },
]
/**
 * Built once at module level, so the thousand options are not made again on each render. Index 0
 * becomes value 1, "Member 1", and the last is 1000.
 */
const members = Array.from({ length: 1000 }, (_, index) => ({ value: index + 1, label: `Member ${index + 1}` }))
/**
 * The radio group's `defaultValue`, "mentions", has to match one of these values.
 */
const alerts = [
  { value: 'all', label: 'Every post' },
  { value: 'mentions', label: 'Only where I am mentioned' },
  { value: 'doNotNotify', label: 'Nothing' },
]

export function ChoicesSection() {
  // Typed after the option's own value because the list mixes strings and numbers.
  const [room, setRoom] = useState<SelectOption['value']>('')
  // Nothing is really saved: this flag drives the first switch's `loading` and the "Saving" or
  // "Saved" text, and stays until the second switch is used again.
  const [isBusy, setIsBusy] = useState(false)
  const [isOn, setIsOn] = useState(true)
  return (
    <Section title="Choices">
      <Select label="Room" options={rooms} value={room} onChange={({ target }) => setRoom(target.value)} />
      <Select label="Member" options={members} placeholder="Choose one of many" />
      <Select label="Frozen" options={rooms} defaultValue={1} disabled inlineLabel />
      <Select label="Wrong" required validationError={new Error('Choose a room')} />
      <Checkbox label="Comments allowed" inlineLabel defaultChecked />
      <Checkbox label="Pinned to the top" inlineLabel variant="switch" defaultChecked secondary />
      <Checkbox label="Secondary" inlineLabel secondary defaultChecked />
      <Checkbox label="Tertiary without border" inlineLabel tertiary noBorder variant="switch" />
      <Checkbox label="Locked" inlineLabel locked defaultChecked />
      <Checkbox label="Disabled" inlineLabel disabled />
      <Checkbox label="Disabled switch" inlineLabel disabled variant="switch" defaultChecked />
      <Checkbox label="Set by the organisation" inlineLabel locked variant="switch" defaultChecked />
      <Checkbox label="Forbidden by the organisation" inlineLabel locked lockedAndDeselected variant="switch" />
      <Checkbox label="Caption above" fullWidth={false} />
      <Row gap={0} wrap>
        <Switch relative aria-label="Subscribed" checked={isOn} loading={isBusy} onChange={() => setIsOn(!isOn)} />
        <Switch relative aria-label="Busy" checked={isBusy} onChange={() => setIsBusy(!isBusy)} />
        <T6>{isBusy ? 'Saving' : 'Saved'}</T6>
      </Row>
      <Radio label="Notify me of" options={alerts} defaultValue="mentions" padded />
    </Section>
  )
}
