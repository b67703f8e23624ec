import { Checkbox, FieldGroup } from 'kits/form-controls/formControlsIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { useState } from 'react'
import { IconPickerWithUpload } from '~/_components/IconPicker/iconPickerIndex'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { Translate } from '~/_translate/Translate'
import { usePluginSettings } from '~/plugins/PluginSettings/PluginSettingsContext'
import { withUpdatePluginSettingsWrapper } from '~/plugins/PluginSettings/withUpdatePluginSettingsWrapper'
import { AdvanceLinkSettings } from './AdvanceLinkSettings'
import { FieldColumn } from './FieldColumn'
import { MobileSettings } from './MobileSettings'
import { mergeParams } from './mergeParams'
import { useMenuLink } from './useMenuLink'
import { useRequiredAddress } from './useRequiredAddress'
import { useRouteFromLabel } from './useRouteFromLabel'

function MenuLinkEditor() {
  const { noteUpload } = usePluginSettings()!
  const { link, set } = useMenuLink()
  const { iconUrl, svgIcon, iconName, submitType, isSSOLink, isLinkInUserProfile, hasCustomMobileUrl } = link
  const { isAppSupport } = useGetMyUserAdminLevel()
  const [isMoreWanted, setMoreWanted] = useState(false)
  useRouteFromLabel()
  const addressField = useRequiredAddress(() => setMoreWanted(true))

  const isForSupport = !!(submitType || isSSOLink || isLinkInUserProfile || hasCustomMobileUrl)
  const isLocked = isForSupport && !isAppSupport
  const isMoreShown = isMoreWanted && !isLocked
  return (
    <>
      <FieldGroup noBorder>
        <IconPickerWithUpload
          iconUrl={iconUrl}
          svgIcon={svgIcon ?? (iconName ? { name: iconName } : null)}
          onUpload={noteUpload}
          onChange={(address, designed) => {
            set('iconUrl', address)
            set('svgIcon', designed ?? null)
            if (!designed) set('iconName', null)
          }}
        />
      </FieldGroup>
      <Checkbox
        variant="switch"
        inlineLabel
        label="Show more"
        disabled={isLocked}
        checked={isMoreShown}
        onChange={(_, isWanted) => setMoreWanted(isWanted)}
      />
      {isLocked && (
        <ErrorMessageBox>
          <Translate id="custom_plugin_link_error_message" />
        </ErrorMessageBox>
      )}
      {isMoreShown && (
        <FieldColumn>
          <AdvanceLinkSettings isAppSupport={isAppSupport} addressField={addressField} />
          {isAppSupport && <MobileSettings />}
        </FieldColumn>
      )}
    </>
  )
}

/** A link that an administrator adds to the menu. */
export const MenuLinkSettings = withUpdatePluginSettingsWrapper(MenuLinkEditor, undefined, {
  records: { options: { together: [['iconUrl', 'svgIcon', 'iconName']], merge: { params: mergeParams } } },
})
