import { faPen } from '@fortawesome/free-solid-svg-icons/faPen'
import { Icon } from 'kits/icons/iconIndex'
import { ownValue } from 'kits/react-tools/ownValue'
import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useContext, useEffect } from 'react'
import { useEditedCard } from '~/_components/EditedCards/useEditedCard'
import { Card } from '~/_components/FormElements/Card'
import { leadTo } from '~/_helpers/leadTo'
import { useTranslate } from '~/_translate/useTranslate'
import type { PluginDetails, PluginType } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { DefaultPluginSettings, pluginTypeToPluginSettingsMaps } from '~/plugins/PluginSettings'
import { ActivePluginSwitch } from './ActivePluginSwitch'
import { DeletePluginIcon } from './DeletePluginIcon'
import { MadePlugin } from './MadePlugin'

const Frame = styled(Card)({
  display: 'grid',
  gridTemplate: '"heading actions" "about about" "settings settings" / minmax(0, 1fr) auto',
  alignItems: 'center',
  gap: '0 0.5rem',
  '@media (max-width: 30rem)': { gridTemplate: '"heading" "about" "actions" "settings" / minmax(0, 1fr)' },
  // Cards out of sight cost no layout; what an editor opens may reach beyond its card.
  '&:not(:has(> [data-editing]))': { contentVisibility: 'auto', containIntrinsicHeight: 'auto 7rem' },
})
const Heading = styled('div')({ gridArea: 'heading', display: 'flex', alignItems: 'center', gap: '0.75rem' })
const About = styled('div')({ gridArea: 'about', minWidth: 0 })
const Actions = styled('div')(({ theme }) => ({
  gridArea: 'actions',
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'flex-end',
  marginRight: '-0.5rem', // the switch has room around it
  color: readableInk(theme.color.neutral[400], theme),
}))
/** Nothing moves under the pointer that has pressed the button. */
const EditPlace = styled('span')({ width: '2.5rem' })
const EditIcon = styled(Icon)(({ theme }) => ({ color: readableInk(theme.color.primary, theme) }))
const Settings = styled('div')(({ theme }) => ({
  gridArea: 'settings',
  marginTop: '0.5rem',
  paddingTop: '1rem',
  borderTop: `1px solid ${theme.color.neutral[200]}`,
}))

interface PluginCardProps {
  plugin: PluginDetails
  /** Sent along when the plugin is saved. */
  savedType?: PluginType | null
  heading: ReactNode
  /** Before the actions. */
  mark?: ReactNode
  /** What is said of it below its heading. */
  children?: ReactNode
}

/** A plugin in the manager's lists, with what can be done with it. It is edited in its place. */
export function PluginCard({ plugin, savedType, heading, mark, children }: PluginCardProps) {
  const { id, label, type, active, options, acl } = plugin
  const name = label || type || ''
  const edit = useTranslate({ id: 'edit' })
  const { isEditing, startEditing, endEditing, card, fields, editButton } = useEditedCard(id)
  const isMade = useContext(MadePlugin) === id
  useEffect(() => {
    if (isMade) leadTo(card.current!)
  }, [isMade, card])
  const TypeSettings = ownValue(pluginTypeToPluginSettingsMaps, type) ?? DefaultPluginSettings
  return (
    <Frame ref={card} role="group" aria-label={name} tabIndex={isMade ? -1 : undefined}>
      <Heading>{heading}</Heading>
      <Actions>
        {mark}
        <DeletePluginIcon plugin={plugin} onDeleted={endEditing} />
        <EditPlace>
          {!isEditing && <EditIcon icon={faPen} label={`${edit}: ${name}`} ref={editButton} onClick={startEditing} />}
        </EditPlace>
        <ActivePluginSwitch active={active} pluginId={id} />
      </Actions>
      {children && <About>{children}</About>}
      {isEditing && (
        <Settings ref={fields} tabIndex={-1} data-editing>
          <TypeSettings {...{ options, acl, active, label }} pluginId={id} type={savedType} onCancel={endEditing} />
        </Settings>
      )}
    </Frame>
  )
}
