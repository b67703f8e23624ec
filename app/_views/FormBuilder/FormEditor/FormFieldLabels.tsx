/*
 * Draws one text input for each label that a field's type offers, and warns when the input label
 * grows long. The offered labels come from a table built once from the field definitions. What is
 * typed goes to the caller's onChange if there is one, and otherwise into the form state under the
 * field's id.
 */
import { mapValues } from 'es-toolkit'
import { Input } from 'kits/form-controls/formControlsIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { fieldsInBuilder } from '~/_components/Post/fieldTypes/fieldsInBuilder'
import { pluralise } from '~/_translate/pluralise'
import { Translate } from '~/_translate/Translate'
import { useTranslation } from '~/_translate/TranslationContext'
import { type BuilderField, FieldLabelType } from '../FormBuilderContext'
import { useFormFieldLabelState } from '../FormBuilderContext/useFormFieldLabelState'
import { DetailsGroup } from './DetailsGroup'

const { input, post, search } = FieldLabelType
const allLabels = [input, post, search]

/**
 * A definition that names no labels gets all three. The title entry comes after the spread, so it
 * wins over whatever the definitions give for that type.
 */
const fieldTypeToAvailableLabels: Readonly<Record<string, FieldLabelType[]>> = {
  ...mapValues(fieldsInBuilder, ({ labels = allLabels }) => labels),
  title: [input],
}

const captions = { input: 'input_label_blurb', post: 'post_view_label_blurb', search: 'search_view_label_blurb' }

const MAX_LENGTH = 1000

/** Says by how much a label is too long for posts to look well; it may stay so. */
function LengthWarning({ excess }: { excess: number }) {
  const { translate } = useTranslation()
  const characterCount = pluralise(
    translate('character_count', { characterCount: excess, smart_count: excess }),
    excess,
  )
  return <ErrorMessageBox>{translate('text_length_warning', { characterCount })}</ErrorMessageBox>
}

export interface FormFieldLabelsProps {
  field: BuilderField
  /** In place of the field's own labels. */
  onChange?: (change: { labelType: FieldLabelType; labelText: string }) => void
}

/** What the field is called where it is written, read and searched. */
export function FormFieldLabels({ field: { id, type, label, searchRules }, onChange }: FormFieldLabelsProps) {
  const { setFormFieldLabel } = useFormFieldLabelState()
  // A type missing from the table gets all labels, whereas one with an empty list gets no group at
  // all.
  const labelTypes = fieldTypeToAvailableLabels[type] ?? allLabels
  if (!labelTypes.length) return null
  // Positive only past the maximum: 1003 characters give 3 and a warning, exactly 1000 give 0 and
  // none. Nothing is cut off.
  const excess = (label.input ?? '').length - MAX_LENGTH
  return (
    <DetailsGroup label={<Translate id="labels" />}>
      {labelTypes.map(
        (labelType) =>
          (labelType !== search || searchRules !== 'none') && (
            <div key={labelType}>
              <Input
                padded
                label={<Translate id={captions[labelType]} />}
                name={labelType}
                spellCheck
                value={label[labelType] ?? ''}
                onChange={({ target }) => {
                  // The label type goes along with the text because one handler serves all the
                  // inputs.
                  const change = { labelType, labelText: target.value }
                  if (onChange) onChange(change)
                  else setFormFieldLabel({ fieldId: id, ...change })
                }}
              />
              {labelType === input && excess > 0 && <LengthWarning excess={excess} />}
            </div>
          ),
      )}
    </DetailsGroup>
  )
}
