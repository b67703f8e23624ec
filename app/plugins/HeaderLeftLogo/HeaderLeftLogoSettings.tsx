import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { useState } from 'react'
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
      <Checkbox
        inlineLabel
        label="Display on mobile?"
        checked={!!options.displayOnMobile}
        onChange={(_, value) => setOption({ name: 'displayOnMobile', value })}
      />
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
