/*
 * Reads one mini app once its row is opened, and shows its details above the buttons that act on
 * it. While there is no data, what useReadWhenOpened returns stands in its place; as soon as there
 * is some, the details and buttons show, also during a later read. Actions that change the app
 * have it read again through onChanged.
 */
import { Loader } from 'kits/loaders/loaderIndex'
import { Row, styled } from 'kits/settings-theme/themeIndex'
import { HorizontalLine } from '~/_components/FormElements/HorizontalLine'
import { useReadWhenOpened } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import { useMiniAppById } from '~/graphql/hooks/miniApps/query/useMiniAppById'
import {
  DatabaseCredentials,
  DeleteMiniapp,
  Deploy,
  DisplayDetails,
  DockerDetails,
  Endpoint,
  GroupPermissions,
} from './actions'
import { Details } from './Details'

const Place = styled('div')({ padding: '0.5rem' })

interface FooterActionsProps {
  opened: boolean
  accountId: number
  miniAppId: number
  onDeleted: () => void
}

/** A mini app as it is now, and what can be done with it. */
export function FooterActions({ opened, accountId, miniAppId, onDeleted }: FooterActionsProps) {
  const { getMiniAppDetails, ...read } = useMiniAppById({ accountId, miniAppId })
  const missing = useReadWhenOpened({
    opened,
    ask: getMiniAppDetails,
    read,
    loader: <Loader size={40} isRelative text={<Translate id="loading_details" />} />,
  })
  const { data: app } = read
  if (!app) return missing
  // The catch keeps a failed read from becoming an unhandled rejection. DeleteMiniapp overrides
  // onChanged after the spread, because a deleted app can't be read again: there the owner of the
  // list is told instead.
  const action = { app, accountId, onChanged: () => void getMiniAppDetails().catch(() => {}) }
  return (
    <Place>
      <Details {...app} />
      <HorizontalLine />
      <Row wrap>
        <Deploy {...action} />
        <DatabaseCredentials {...action} />
        <DockerDetails {...action} />
        <DisplayDetails {...action} />
        <Endpoint {...action} />
        <GroupPermissions {...action} />
        <DeleteMiniapp {...action} onChanged={onDeleted} />
      </Row>
    </Place>
  )
}
