import { faUpRightFromSquare } from '@fortawesome/free-solid-svg-icons/faUpRightFromSquare'
import { Checkbox, FieldGroup } from 'kits/form-controls/formControlsIndex'
import { Icon } from 'kits/icons/iconIndex'
import { Row } from 'kits/settings-theme/themeIndex'
import { AddressInput } from '~/plugins/PluginSettings/AddressInput'
import { OptionCheckbox } from '~/plugins/PluginSettings/OptionCheckbox'
import { OptionInput } from '~/plugins/PluginSettings/OptionInput'
import { OptionSelect } from '~/plugins/PluginSettings/OptionSelect'
import { FieldColumn } from './FieldColumn'
import { LinkParams } from './LinkParams'
import { linkTypeOptions } from './MenuLinkOptions'
import { RouteAliasInput } from './RouteAliasInput'
import { useMenuLink } from './useMenuLink'
import type { useRequiredAddress } from './useRequiredAddress'

interface AdvanceLinkSettingsProps {
  /** The tenant's support has more to choose from. */
  isAppSupport: boolean
  /** For the field that says where the link leads. */
  addressField: ReturnType<typeof useRequiredAddress>
}

/** Where the link leads, and what it tells the page there. */
export function AdvanceLinkSettings({ isAppSupport, addressField }: AdvanceLinkSettingsProps) {
  const { link, set } = useMenuLink()
  const { isExternalLink = true, isLinkInUserProfile, submitType } = link
  return (
    <FieldGroup noBorder label="Advanced link settings">
      <FieldColumn>
        <Row>
          {isExternalLink && <Icon icon={faUpRightFromSquare} size={1.5} />}
          <OptionCheckbox name="isExternalLink" label="Is it external link ?" whenAbsent />
        </Row>
        {isExternalLink ? (
          <FieldColumn>
            {!isLinkInUserProfile && <AddressInput {...addressField} name="url" label="Link URL" />}
            {isAppSupport && (
              <>
                <OptionCheckbox name="isLinkInUserProfile" label="Get this link from user profile ?" />
                {isLinkInUserProfile && (
                  <OptionInput {...addressField} name="profileFieldName" label="User profile field" />
                )}
              </>
            )}
            <RouteAliasInput />
            <OptionCheckbox name="sendSession" label="Send session (if this plugin is configured for SSO)" />
            <OptionCheckbox name="includeSessionKey" label="Include session key" />
            {isAppSupport && !isLinkInUserProfile && (
              <>
                <OptionCheckbox
                  name="isSSOLink"
                  label="Is SSO link (ex. generated in plugin server from provided url ) ?"
                />
                <Checkbox
                  inlineLabel
                  label="Submit with POST"
                  checked={submitType === 'POST'}
                  onChange={(_, isPost) => set('submitType', isPost ? 'POST' : '')}
                />
              </>
            )}
            {!isLinkInUserProfile && <LinkParams />}
            {isAppSupport && <OptionCheckbox name="deepLink" label="Allow passing hash parameters (deep linking):" />}
            <OptionSelect name="screenType" label="Open this link in" choices={linkTypeOptions} whenAbsent="external" />
          </FieldColumn>
        ) : (
          <OptionInput name="routeAlias" label="Route (it will use inside Brevanto core App)" />
        )}
      </FieldColumn>
    </FieldGroup>
  )
}
