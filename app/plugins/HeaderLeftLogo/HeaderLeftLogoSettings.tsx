import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { useState } from 'react'
import { OptionCheckbox } from '~/plugins/PluginSettings/OptionCheckbox'
import { OptionInput } from '~/plugins/PluginSettings/OptionInput'
import { usePluginSettings } from '~/plugins/PluginSettings/PluginSettingsContext'
import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'

function Editor() {
  const { options, setOption } = usePluginSettings()!
  const [hasOwnLogo, setHasOwnLogo] = useState(false)
  // an address that is emptied for another one leaves the box ticked, and its field in place
  if (options.logoSrc && !hasOwnLogo) setHasOwnLogo(true)

  return (
    <>
      <OptionCheckbox name="displayOnMobile" label="Display on mobile?" />
      <Checkbox
        inlineLabel
        label="Show custom App logo?"
        checked={hasOwnLogo}
        onChange={(_, isTicked) => {
          setHasOwnLogo(isTicked)
          if (!isTicked) setOption({ name: 'logoSrc', value: '' })
        }}
      />
      {hasOwnLogo && <OptionInput name="logoSrc" label="Custom URL:" />}
    </>
  )
}

export const HeaderLeftLogoSettings = withUpdatePluginSettingsWrapper(Editor)
