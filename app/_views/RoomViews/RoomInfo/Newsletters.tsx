import { faNewspaper } from '@fortawesome/free-solid-svg-icons/faNewspaper'
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { NewsletterLabel } from '~/_components/Modals/modalBodies/NewsletterSettingsModalBody/NewsletterLabel'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { Translate } from '~/_translate/Translate'
import { useRoomNewsletters } from '~/graphql/hooks/newsletters/newslettersHooksIndex'
import { useIsRoomAdmin } from '~/graphql/hooks/rooms/roomsHooksIndex'
import { useNewsletterEnabled } from '~/graphql/hooks/settings/featureSwitches'
import { ButtonRow } from './LinkRow'
import { RowsCard, Section } from './Section'

function RoomNewsletters({ roomId }: { roomId: string }) {
  const { data: newsletters, isAnswered, error, refetch } = useRoomNewsletters({ roomId })
  const { room } = useRoomPostListContext()
  const { openModal } = useModal()
  const open = (given: object) => openModal(ModalTypes.newsletterSettings, { noPadding: true }, given)

  if (!isAnswered) return error ? <ReadFailure error={error} onRetry={refetch} /> : null
  const hasSome = newsletters.length > 0
  const addButton = (
    <Button
      type="button"
      tertiary
      withBorder
      width="fit-content"
      style={{ alignSelf: 'flex-end' }}
      text={<Translate id={hasSome ? 'add_newsletter' : 'create_newsletter'} />}
      rightIcon={faPlus}
      onClick={() => open({ room })}
    />
  )
  if (!hasSome) return addButton
  return (
    <Section labelId="newsletter">
      <RowsCard>
        {newsletters.map((newsletter) => (
          <li key={newsletter.id}>
            <ButtonRow icon={faNewspaper} onClick={() => open({ newsletter })}>
              <NewsletterLabel newsletter={newsletter} />
            </ButtonRow>
          </li>
        ))}
      </RowsCard>
      {addButton}
    </Section>
  )
}

/** The digests with the room's posts, for those who administer it. */
export function Newsletters({ roomId }: { roomId: string }) {
  const isEnabled = useNewsletterEnabled()
  const isRoomAdmin = useIsRoomAdmin({ roomId })
  return isEnabled && isRoomAdmin && <RoomNewsletters roomId={roomId} />
}
