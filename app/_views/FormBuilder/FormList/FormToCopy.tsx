import { styled } from 'kits/settings-theme/themeIndex'
import type { FormDetails } from '~/graphql/hooks/forms/formsHooksIndex'
import { FormBuilderContextProvider } from '../FormBuilderContext'
import { FormPreview } from '../FormPreview'

/** Out of reach for the pointer and the keyboard, and it looks so. */
const Picture = styled('div')({ opacity: 0.5 })

/** What posts of a form look like. */
export const FormToCopy = ({ form }: { form: FormDetails }) => (
  <Picture inert>
    <FormBuilderContextProvider form={form}>
      <FormPreview />
    </FormBuilderContextProvider>
  </Picture>
)
export default FormToCopy
