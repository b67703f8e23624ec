import { faDoorClosed } from '@fortawesome/free-solid-svg-icons/faDoorClosed'
import { faLayerGroup } from '@fortawesome/free-solid-svg-icons/faLayerGroup'
import { faMessage } from '@fortawesome/free-solid-svg-icons/faMessage'
import { faPlug } from '@fortawesome/free-solid-svg-icons/faPlug'
import { faUser } from '@fortawesome/free-solid-svg-icons/faUser'
import { type AvatarUser, UserAvatar } from 'kits/content/UserAvatar'
import { IconImageSvgPreview, type IconImageSvgPreviewProps } from 'kits/icons/iconIndex'
import { matchPatterns } from 'kits/router/Switch'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { generatePath, useLocation } from 'react-router'
import { routes } from '~/navigation/routes'
import { ListItem } from '~/navigation/SplitPane'
import { getFoundPostPath } from '../getFoundPostPath'
import type { KeywordRowProps } from '../KeywordRow'
import { MinimalBase, type MinimalBaseProps } from './MinimalBase'
import { MinimalItemType } from './MinimalItemType'

interface MinimalItemProps extends MinimalBaseProps {
  selected?: boolean
  /** Without one there is nothing to open. */
  path?: string | null
  onOpen: (path: string) => void
}

const MinimalItem = ({ selected, path, onOpen, ...base }: MinimalItemProps) => (
  <ListItem clickable={!!path} boxShadow={false} selected={selected} onClick={() => onOpen(path!)}>
    <MinimalBase {...base} />
  </ListItem>
)

const Picture = (props: Pick<IconImageSvgPreviewProps, 'src' | 'svgIcon'>) => (
  <IconImageSvgPreview {...props} size={96} border="square" hasDarkBackground={false} />
)

/** The member whose profile is open. A dialog stands outside the routes, so the path has to tell. */
const useOpenMember = () => Number(matchPatterns(routes.profile, false, useLocation().pathname)?.userId)

export function MinimalProfileItem({ item, ...rest }: KeywordRowProps<'User'>) {
  const { cdn_url: cdnUrl = '' } = useAppSettings()
  const { id, displayName, alias }: AvatarUser = item
  return (
    <MinimalItem
      {...rest}
      avatar={<UserAvatar user={item} size={48} cdnUrl={cdnUrl} />}
      icon={faUser}
      title={displayName || alias || ''}
      type={MinimalItemType.profile}
      selected={id === useOpenMember()}
      path={generatePath(routes.profile, { userId: String(id) })}
    />
  )
}

export const MinimalRoomItem = ({ item: { id, name, iconUrl, svgIcon }, ...rest }: KeywordRowProps<'Room'>) => (
  <MinimalItem
    {...rest}
    avatar={<Picture src={iconUrl} svgIcon={svgIcon} />}
    icon={faDoorClosed}
    title={name ?? ''}
    type={MinimalItemType.room}
    path={generatePath(routes.room, { roomId: String(id) })}
  />
)

export const MinimalPostItem = ({ item, ...rest }: KeywordRowProps<'Post'>) => {
  const { content, room } = item
  const coverUrl = content?.coverUrl
  return (
    <MinimalItem
      {...rest}
      avatar={<Picture src={coverUrl || room?.iconUrl} svgIcon={coverUrl ? null : room?.svgIcon} />}
      icon={faMessage}
      title={content?.title ?? ''}
      type={MinimalItemType.post}
      path={getFoundPostPath(item)}
    />
  )
}

export const MinimalCollectionItem = ({
  item: { value, href, iconUrl, svgIcon },
  ...rest
}: KeywordRowProps<'Collection'>) => (
  <MinimalItem
    {...rest}
    avatar={<Picture src={iconUrl} svgIcon={svgIcon} />}
    icon={faLayerGroup}
    title={value ?? ''}
    type={MinimalItemType.collection}
    path={href}
  />
)

export const MinimalPluginItem = ({ item: { label, options }, ...rest }: KeywordRowProps<'Plugin'>) => (
  <MinimalItem
    {...rest}
    avatar={<Picture src={options?.iconUrl} svgIcon={options?.svgIcon} />}
    icon={faPlug}
    title={label ?? ''}
    type={MinimalItemType.plugin}
    // one without a slash would be looked for below the open screen
    path={options?.routeAlias?.replace(/^(?=[^/])/, '/')}
  />
)
