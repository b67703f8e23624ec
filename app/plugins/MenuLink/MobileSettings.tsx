import { Checkbox, FieldGroup } from 'kits/form-controls/formControlsIndex'
import { AddressInput } from '~/plugins/PluginSettings/AddressInput'
import { OptionCheckbox } from '~/plugins/PluginSettings/OptionCheckbox'
import { FieldColumn } from './FieldColumn'
import { useMenuLink } from './useMenuLink'

/** How the link behaves in the phone shell. */
export function MobileSettings() {
  const { link, set } = useMenuLink()
  return (
    <FieldGroup noBorder label="Device settings">
      <FieldColumn>
        <Checkbox
          inlineLabel
          label="Allow on mobile and tablets (native)"
          checked={!link.desktopOnly}
          onChange={(_, isAllowed) => set('desktopOnly', !isAllowed)}
        />
        {!link.desktopOnly && (
          <>
            <OptionCheckbox name="hasCustomMobileUrl" label="Different link on native device?" />
            {link.hasCustomMobileUrl && <AddressInput name="mobileUrl" label="Mobile and table device link" />}
          </>
        )}
      </FieldColumn>
    </FieldGroup>
  )
}
