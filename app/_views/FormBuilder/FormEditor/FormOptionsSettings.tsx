/*
 * Draws a checkbox for each form option that can be switched off and writes each change straight
 * to the form's options. The list of switches drives both the reading and the writing, so a new
 * switch needs only an entry there.
 */
import { Checkbox, FieldGroup } from 'kits/form-controls/formControlsIndex'
import { Column } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { useFormOptionsState } from '../FormBuilderContext/useFormOptionsState'

/**
 * A tick means that the part is left out, so an option that was never set shows unticked and the
 * part stays. The const assertion keeps each formOption a literal key instead of a plain string,
 * which lets it index the form options.
 */
const switches = [
  { formOption: 'disableMentions', label: <Translate id="hide_mention_field" defaultText="Hide mention field" /> },
  { formOption: 'disableHashtags', label: <Translate id="hide_hashtag_field" defaultText="Hide hashtag field" /> },
  {
    formOption: 'disableGlobalAttachments',
    label: <Translate id="disable_global_attachments" defaultText="Disable global attachments" />,
  },
] as const

/** What posts of this form leave out. */
export function FormOptionsSettings() {
  const { formOptions, setFormOptions } = useFormOptionsState()
  return (
    <FieldGroup noBorder label={<Translate id="additional_form_options" defaultText="Additional form options" />}>
      <Column>
        {switches.map(({ formOption, label }) => (
          <Checkbox
            key={formOption}
            name={formOption}
            label={label}
            inlineLabel
            noBorder
            variant="check"
            checked={!!formOptions[formOption]}
            onChange={({ target }) => setFormOptions({ formOption, formOptionValue: target.checked })}
          />
        ))}
      </Column>
    </FieldGroup>
  )
}
