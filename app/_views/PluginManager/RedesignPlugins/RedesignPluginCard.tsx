import { faPuzzlePiece } from '@fortawesome/free-solid-svg-icons/faPuzzlePiece'
import { Icon } from 'kits/icons/iconIndex'
import { ownValue } from 'kits/react-tools/ownValue'
import { styled, T4, T7 } from 'kits/settings-theme/themeIndex'
import { memo, type ReactNode } from 'react'
import type { PluginDetails } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { PluginCard } from '../PluginCard'
import { pluginTypeIconMap } from './pluginTypeIconMap'

const Line = styled(T7)({ fontWeight: 400, overflowWrap: 'anywhere' })
const Label = styled(T4)({ display: 'inline' })
const Name = styled('span')(({ theme }) => ({ color: theme.color.neutral[500] }))

const Fact = ({ name, children }: { name: string; children: ReactNode }) => (
  <Line as="div">
    <Name>{name}</Name>&nbsp;{children}
  </Line>
)

export const RedesignPluginCard = memo(function RedesignPluginCard({ plugin }: { plugin: PluginDetails }) {
  const { id, type, label, description } = plugin
  const heading = (
    <>
      <Icon icon={ownValue(pluginTypeIconMap, type) ?? faPuzzlePiece} size={1.5} />
      <Line as="div">
        <strong>ID: </strong>&nbsp;{id}
      </Line>
    </>
  )
  return (
    <PluginCard plugin={plugin} heading={heading}>
      <Fact name="Type:">{type}</Fact>
      <Fact name="Custom label:">
        <Label as="h2">{label}</Label>
      </Fact>
      <Fact name="Description:"> &nbsp;{description}</Fact>
    </PluginCard>
  )
})
