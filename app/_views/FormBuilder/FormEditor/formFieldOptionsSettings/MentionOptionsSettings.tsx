/*
 * Draws a tick for each mention flag and stores the flags in the form given by the table below. A
 * change to one writes them all anew in a single call, built from the present options with that
 * one replaced.
 */
import { mapValues } from 'es-toolkit'
import { FieldGroup } from 'kits/form-controls/formControlsIndex'
import { Column } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { useFormFieldSettingsState } from '~/_views/FormBuilder/FormBuilderContext/useFormFieldSettingsState'
import type { OptionsSettingsProps } from './OptionsSettingsProps'
import { SettingCheckbox } from './SettingCheckbox'

/** How each one is stored when it is on; otherwise it is left out. */
const flags = {
  groupMention: { id: 'group_mention', on: 1 },
  audienceTargeting: { id: 'audience_targeting', on: 1 },
  searchAllRooms: { id: 'search_all_rooms', on: true },
  postSuCreatorMention: { id: 'post_su_creator_mention', on: 1 },
  roomOwnersOnly: { id: 'room_owners_only', on: 1 },
}

/** Whom members can name. */
export function MentionOptionsSettings({ options = {}, fieldId }: OptionsSettingsProps) {
  const { setFormFieldMultipleSettings } = useFormFieldSettingsState()
  const change = (name: string, isTicked: boolean) => {
    // With { groupMention: 1 } stored, ticking searchAllRooms gives groupMention 1 and
    // searchAllRooms true, and undefined for the other three. Options that aren't in the table are
    // copied here but not passed on, as the result takes its keys from the table.
    const changed = { ...options, [name]: isTicked }
    setFormFieldMultipleSettings({
      fieldId,
      additionalOptions: mapValues(flags, ({ on }, flag) => (changed[flag] ? on : undefined)),
    })
  }
  return (
    <FieldGroup noBorder label={<Translate id="form_builder_mention_field_options" />}>
      <Column>
        {Object.entries(flags).map(([name, { id }]) => (
          <SettingCheckbox
            key={name}
            id={id}
            isTicked={!!options[name]}
            onChange={(isTicked) => change(name, isTicked)}
          />
        ))}
      </Column>
    </FieldGroup>
  )
}
