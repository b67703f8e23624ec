import { useStore } from 'kits/react-tools/useStore'
import { Column, styled, T4 } from 'kits/settings-theme/themeIndex'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import { Translate } from '~/_translate/Translate'
import { useFormBuilderContext } from '../FormBuilderContext'
import { AddNewFormField } from './AddNewFormField'
import { FormEditorFields } from './FormEditorFields'
import { FormEditorInfo } from './FormEditorInfo'
import { FormEditorTitle } from './FormEditorTitle'

const Heading = styled(T4)({ marginTop: '1rem', '&:first-of-type': { marginTop: 0 } })

/** Everything of a form that can be changed: what holds for all of it, then its fields. */
export function FormEditor() {
  const { formState } = useFormBuilderContext()
  const isKnown = useStore(formState, ({ isKnown }) => isKnown)
  return (
    <Column>
      <RecordFields form={formState} outlivesSave>
        <Heading as="h2">
          <Translate id="form_settings" />
        </Heading>
        <FormEditorInfo />
        <Heading as="h2">
          <Translate id="form_fields_editor" />
        </Heading>
        <FormEditorTitle />
        <FormEditorFields />
      </RecordFields>
      {/* a field that isn't added yet is no change of the form: the way back leaves it alone */}
      {isKnown && <AddNewFormField />}
    </Column>
  )
}
