/*
 * Draws a plugin of a group as a plain row with its icon, id and name; unlike members and rooms,
 * it has no remove button.
 */
import { IconImagePreview } from 'kits/icons/iconIndex'
import { styled, T7 } from 'kits/settings-theme/themeIndex'
import { Line, Texts } from '~/_components/ListItems/Base/rowParts'
import type { GetGroupPluginsQuery } from '~/graphql/gql/generated'
import { ListItem } from '~/navigation/SplitPane'

/**
 * Taken from the generated query's type, with null and undefined removed at both levels so that
 * the list can be indexed.
 */
type GroupPlugin = NonNullable<NonNullable<GetGroupPluginsQuery['getGroupPlugins']>['plugins']>[number]

const Row = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.75rem', padding: '0.5rem' })
const Id = styled(T7)(({ theme }) => ({ color: theme.color.neutral[500] }))

const PluginIcon = ({ plugin: { iconUrl, iconName } }: { plugin: GroupPlugin }) => (
  <IconImagePreview src={iconUrl} size={30} fallbackSvgIcon={{ name: iconName || 'faPlug', type: 'solid' }} />
)

/**
 * An empty label is passed over like a missing one: with the label '' and the value 'Poll', the
 * row reads Poll.
 */
export const PluginItem = ({ plugin }: { plugin: GroupPlugin }) => (
  <ListItem>
    <Row>
      <PluginIcon plugin={plugin} />
      <Texts>
        <Id>ID: {plugin.id}</Id>
        <Line>{plugin.label || plugin.value || plugin.type}</Line>
      </Texts>
    </Row>
  </ListItem>
)
