/*
 * Lets an administrator set the primary colour and, behind a checkbox each, a secondary and an
 * error colour. The values come from the branding form and each change goes back into it under the
 * colour's own name. The primary colour has no checkbox, as it can't be switched off.
 */
import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { defaultPrimaryColor } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { useBrandingPageContext, useBrandingValue } from '../BrandingPageContext'
import { CustomColorPicker } from './CustomColorPicker'

/** A colour that a tenant may do without. */
function OptionalColor({ name, phrase }: { name: 'secondaryColor' | 'errorColor'; phrase: string }) {
  // The phrase serves twice: "secondary_color" labels the picker and "enable_secondary_color" the
  // checkbox.
  const { change } = useBrandingPageContext()
  // Null means switched off. The colour is not remembered: after "#123456" is switched off and on
  // again, the picker starts from the default primary colour.
  const color = useBrandingValue(name)
  return (
    <>
      <Checkbox
        inlineLabel
        label={<Translate id={`enable_${phrase}`} />}
        checked={!!color}
        onChange={({ target }) => change(() => ({ [name]: target.checked ? defaultPrimaryColor : null }))}
      />
      {color && (
        <CustomColorPicker
          label={<Translate id={phrase} />}
          value={color}
          onChange={(next) => change(() => ({ [name]: next }))}
        />
      )}
    </>
  )
}

/** The colours of the brand. */
export function ColorPickers() {
  const { change } = useBrandingPageContext()
  return (
    <>
      <CustomColorPicker
        label={<Translate id="primary_color" />}
        value={useBrandingValue('primaryColor')}
        onChange={(primaryColor) => change(() => ({ primaryColor }))}
      />
      <OptionalColor name="secondaryColor" phrase="secondary_color" />
      <OptionalColor name="errorColor" phrase="error_color" />
    </>
  )
}
