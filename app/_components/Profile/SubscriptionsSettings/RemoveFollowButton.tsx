/*
 * Puts a cross on a followed entry that asks for confirmation and then ends the subscription. A
 * press only opens the dialog; the mutation runs from the dialog's confirm action, and a toast
 * follows if it returned data.
 */
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Icon } from 'kits/icons/iconIndex'
import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import { useSubscriptionToast } from '~/_components/Buttons'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { type FollowOptions, useRemoveSubscription } from '~/graphql/hooks/subscriptions/subscriptionsHooksIndex'

/**
 * Placed against the nearest positioned ancestor, so whatever holds the button must be positioned,
 * as the section around each followed entry is.
 */
const StyledRemoveButtonContainer = styled('div')(({ theme }) => ({
  position: 'absolute',
  top: 0,
  right: 0,
  color: readableInk(theme.color.neutral[400], theme),
}))

export interface RemoveFollowButtonProps extends Pick<FollowOptions, 'userId' | 'type'> {
  /** What is followed, and its name. */
  id: number
  name?: string | null
}

/** Ends a follow, once the member has confirmed that. */
export function RemoveFollowButton({ userId, type, id, ...followed }: RemoveFollowButtonProps) {
  // A missing name becomes empty text, so that neither label nor message reads "null".
  const name = followed.name ?? ''
  const { openModal } = useModal()
  const { unsubscribe } = useRemoveSubscription({ userId, type })
  const tellSubscription = useSubscriptionToast()
  // Needed as a string, because it is joined with the name to tell apart the otherwise equal
  // buttons of a list.
  const label = useTranslate({ id: 'unsubscribe' })
  const ask = () =>
    openModal(
      ModalTypes.confirmAction,
      { title: <Translate id="unsubscribe" /> },
      {
        message: <Translate id="unsubscribe_from_name" extraProps={{ name }} />,
        async confirmAction() {
          const { data } = await unsubscribe({ subscriptionId: id })
          // Without data nothing has ended, so no success is announced.
          if (data) tellSubscription({ name, subscribed: false })
        },
      },
    )
  return (
    <StyledRemoveButtonContainer>
      <Icon icon={faXmark} label={`${label}: ${name}`} onClick={ask} />
    </StyledRemoveButtonContainer>
  )
}
