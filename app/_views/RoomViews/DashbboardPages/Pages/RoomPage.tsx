import { useDocumentTitle } from 'kits/react-tools/useDocumentTitle'
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import type { DashboardPageType } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { Base } from './Base'

/** Below the page's title. Elsewhere it stands above the list beside the page. */
const RoomName = styled(T4)(({ theme }) => ({
  display: 'none',
  padding: '1rem 0.5rem 0.5rem',
  overflowWrap: 'anywhere',
  [`@media ${theme.mediaBreakpoints.mobile}`]: { display: 'block' },
}))

interface RoomPageProps {
  type: DashboardPageType
  /** The phrase that names the page. */
  labelId: string
  /** Names the browser's tab in place of the label. */
  documentTitle?: string
  /** Stands in the header. */
  extraProps?: ReactNode
  children?: ReactNode
}

/** A page of the open room, under the room's picture. */
export function RoomPage({ type, labelId, documentTitle, extraProps, children }: RoomPageProps) {
  const { roomBanner, roomName } = useRoomPostListContext()
  const label = useTranslate({ id: labelId })
  useDocumentTitle(documentTitle ?? label)
  return (
    <Base
      type={type}
      label={<Translate id={labelId} />}
      extraProps={extraProps}
      bannerIcon={roomBanner}
      variant="large"
    >
      <RoomName as="h1">{roomName}</RoomName>
      {children}
    </Base>
  )
}
