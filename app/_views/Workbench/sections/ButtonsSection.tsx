/*
 * Lays out button variants and loaders with fixed props, so their looks can be compared without
 * any state. The two room buttons sit in a component of their own, as they are the part that needs
 * a query.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { getSystemIcon } from 'kits/icons/iconIndex'
import { ContentLoader, Loader } from 'kits/loaders/loaderIndex'
import { MembersButton, SubscribeButton } from '~/_components/Buttons'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { Section } from '../Section'

/**
 * Looked up once when the module loads; both icon buttons share it.
 */
const cog = getSystemIcon('faCog')

function RoomButtons() {
  // `room` is read without a null check below, so this relies on the hook giving an object while
  // the query is still running.
  const { data: room } = useRoom({ roomId: 1 })
  return (
    <div style={{ display: 'flex' }}>
      <SubscribeButton roomId={1} active={!!room.isSubscribed} />
      <MembersButton room={{ id: 1 }} />
    </div>
  )
}

export const ButtonsSection = () => (
  <Section title="Buttons and loaders">
    <Button text="Primary, busy" loading />
    <Button text="Secondary" secondary leftIcon={cog} />
    <Button text="Tertiary, pressed" tertiary active rightIcon={cog} />
    <Button text="Quaternary" quaternary center withBorder />
    <Button text="Disabled" disabled width="fit-content" />
    <RoomButtons />
    <ContentLoader />
    <ContentLoader width="40px" height="40px" round />
    <Loader size={60} isRelative text="Loading" />
  </Section>
)
