import { faClockRotateLeft } from '@fortawesome/free-solid-svg-icons/faClockRotateLeft'
import { Icon, IconImageSvgPreview } from 'kits/icons/iconIndex'
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { memo } from 'react'
import { useTranslate } from '~/_translate/useTranslate'
import { type PluginDetails, PluginType } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { PluginCard } from '../PluginCard'
import { LinkAddress } from './LinkAddress'

const Picture = styled('span')({ flex: 'none', width: '2.25rem', height: '2.25rem' })
const Title = styled(T4)({ minWidth: 0, overflowWrap: 'anywhere' })

export const MenuLinkPluginCard = memo(function MenuLinkPluginCard({ plugin }: { plugin: PluginDetails }) {
  const { label, type, options, isLegacy } = plugin
  const legacy = useTranslate({ id: 'legacy_plugin', defaultText: 'Made with an earlier version' })
  if (!options) return null
  const { iconUrl, svgIcon, iconName, isExternalLink = true, url } = options
  const heading = (
    <>
      <Picture>
        <IconImageSvgPreview src={iconUrl} svgIcon={svgIcon ?? (iconName ? { name: iconName } : undefined)} size={72} />
      </Picture>
      <Title as="h2">{label || type}</Title>
    </>
  )
  return (
    <PluginCard
      plugin={plugin}
      savedType={isLegacy ? PluginType.MenuLink : null}
      heading={heading}
      mark={isLegacy && <Icon icon={faClockRotateLeft} label={legacy} title={legacy} />}
    >
      {/* a link to a screen of the client may still hold an address that nobody opens any more */}
      {isExternalLink && url && <LinkAddress options={options} />}
    </PluginCard>
  )
})
