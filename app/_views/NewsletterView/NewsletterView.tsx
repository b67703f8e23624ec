/*
 * Lists the newsletters as cards, under a button that opens the settings dialog for a new one.
 * Awaited decides between loader, failure and content from the state of the read, and isAnswered
 * tells it whether there is an answer to show. The dialog is the same that a card opens, but here
 * it gets no newsletter.
 */
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { CardLoader, Skeleton } from 'kits/loaders/loaderIndex'
import { CardScreen } from '~/_components/FormElements/CardScreen'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { Awaited } from '~/_components/ReadFailure/Awaited'
import { Translate } from '~/_translate/Translate'
import { useAllNewsletters } from '~/graphql/hooks/newsletters/newslettersHooksIndex'
import { NewsletterCard } from './NewsletterCard'

/**
 * Needs nothing from the props or state, so one element serves all renders.
 */
const loader = (
  <Skeleton text={<Translate id="loading" />}>
    <CardLoader />
  </Skeleton>
)

export function NewsletterView() {
  // The cards are built before Awaited decides whether to show them, so newsletters has to be an
  // array even while the read is running. The phrase for an empty list is inside Awaited too, so
  // that it waits for the answer.
  const { data: newsletters, isAnswered, ...read } = useAllNewsletters()
  const { openModal } = useModal()
  return (
    <CardScreen
      style={{ gap: '1rem' }}
      title={<Translate id="newsletter" />}
      button={
        <Button
          width="fit-content"
          text="Add new newsletter"
          rightIcon={faPlus}
          onClick={() => openModal(ModalTypes.newsletterSettings, { noPadding: true })}
        />
      }
    >
      <Awaited read={read} isHeld={isAnswered} loader={loader}>
        {newsletters.map((newsletter) => (
          <NewsletterCard key={newsletter.id} newsletter={newsletter} />
        ))}
        {!newsletters.length && <NoItemsInList labelId="no_newsletters" defaultText="No newsletters yet" />}
      </Awaited>
    </CardScreen>
  )
}
