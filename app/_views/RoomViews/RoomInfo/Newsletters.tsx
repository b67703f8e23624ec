/*
 * Shows those who administer a room its newsletters, each as a row that opens the settings modal,
 * with a button below for a new one. `Newsletters` decides whether `RoomNewsletters` is mounted,
 * and only the latter reads the list. That one then draws a failure, a placeholder or the answer,
 * in this order.
 */
import { faNewspaper } from '@fortawesome/free-solid-svg-icons/faNewspaper'
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { ContentLoader, Skeleton } from 'kits/loaders/loaderIndex'
import { Column } from 'kits/settings-theme/themeIndex'
import { NewsletterLabel } from '~/_components/Modals/modalBodies/NewsletterSettingsModalBody/NewsletterLabel'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useMissingRead } from '~/_components/ReadFailure/useMissingRead'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { Translate } from '~/_translate/Translate'
import { useRoomNewsletters } from '~/graphql/hooks/newsletters/newslettersHooksIndex'
import { useIsRoomAdmin } from '~/graphql/hooks/rooms/roomsHooksIndex'
import { useNewsletterEnabled } from '~/graphql/hooks/settings/featureSwitches'
import { ButtonRow } from './LinkRow'
import { RowsCard, Section } from './Section'

function RoomNewsletters({ roomId }: { roomId: string }) {
  // What is left in `read` goes to `useMissingRead`, whose result is both tested for a failure and
  // spread into `FailedRead`.
  const { data: newsletters, isAnswered, ...read } = useRoomNewsletters({ roomId })
  const missing = useMissingRead(isAnswered, read)
  const { room } = useRoomPostListContext()
  const { openModal } = useModal()
  // One modal serves both uses: a row gives it `{ newsletter }`, the button below gives it `{ room
  // }`.
  const open = (given: object) => openModal(ModalTypes.newsletterSettings, { noPadding: true }, given)

  // Tested before `isAnswered`, or a read that failed without an answer would stay on the
  // placeholder.
  if (missing.failure)
    return (
      <Section labelId="newsletter">
        <FailedRead {...missing} />
      </Section>
    )
  if (!isAnswered)
    return (
      // most rooms have no more than the button
      <Skeleton text={<Translate id="loading" />}>
        <ContentLoader width="100%" height="2.5rem" />
      </Skeleton>
    )
  // With an empty list the section is left out, and the button stands alone and says create
  // instead of add.
  return (
    <Column>
      {newsletters.length > 0 && (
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
        </Section>
      )}
      <Button
        tertiary
        withBorder
        width="fit-content"
        style={{ alignSelf: 'flex-end' }}
        text={<Translate id={newsletters.length ? 'add_newsletter' : 'create_newsletter'} />}
        rightIcon={faPlus}
        onClick={() => open({ room })}
      />
    </Column>
  )
}

/** The digests with the room's posts, for those who administer it. */
export function Newsletters({ roomId }: { roomId: string }) {
  const isEnabled = useNewsletterEnabled()
  const isRoomAdmin = useIsRoomAdmin({ roomId })
  // Both hooks have run by now, as React needs the same hooks on each render; putting one behind
  // the `&&` would break that.
  return isEnabled && isRoomAdmin && <RoomNewsletters roomId={roomId} />
}
