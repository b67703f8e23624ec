import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { CardLoader, Skeleton } from 'kits/loaders/loaderIndex'
import { styled, T3 } from 'kits/settings-theme/themeIndex'
import { CardColumn } from '~/_components/FormElements/CardColumn'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { Awaited } from '~/_components/ReadFailure/Awaited'
import { Translate } from '~/_translate/Translate'
import { useAllNewsletters } from '~/graphql/hooks/newsletters/newslettersHooksIndex'
import { NewsletterCard } from './NewsletterCard'

const Screen = styled('div')({ height: '100%', overflowY: 'auto' })
const Column = styled(CardColumn)({ gap: '1rem' })
const Head = styled('div')({ display: 'flex', alignItems: 'center', justifyContent: 'space-between', gap: '0.5rem' })
const loader = (
  <Skeleton text={<Translate id="loading" />}>
    <CardLoader />
  </Skeleton>
)

export function NewsletterView() {
  const { data: newsletters, isAnswered, ...read } = useAllNewsletters()
  const { openModal } = useModal()
  return (
    <Screen>
      <Column>
        <Head>
          <T3 as="h1">
            <Translate id="newsletter" />
          </T3>
          <Button
            type="button"
            width="fit-content"
            text="Add new newsletter"
            rightIcon={faPlus}
            onClick={() => openModal(ModalTypes.newsletterSettings, { noPadding: true })}
          />
        </Head>
        <Awaited read={read} isHeld={isAnswered} loader={loader}>
          {newsletters.map((newsletter) => (
            <NewsletterCard key={newsletter.id} newsletter={newsletter} />
          ))}
          {!newsletters.length && <NoItemsInList labelId="no_newsletters" defaultText="No newsletters yet" />}
        </Awaited>
      </Column>
    </Screen>
  )
}
