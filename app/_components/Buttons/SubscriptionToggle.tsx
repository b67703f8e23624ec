import { faRss } from '@fortawesome/free-solid-svg-icons/faRss'
import { Button, type ButtonProps } from 'kits/buttons/buttonIndex'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'

interface SubscriptionToggleProps extends Pick<ButtonProps, 'ref' | 'width' | 'onClick'> {
  subscribed: boolean
  /** Without it, the icon alone says what the button does. */
  withText: boolean
  /** Does nothing when pressed. It dims only if that lasts. */
  isBusy?: boolean
  /** Says what a press does, where several stand below one another. */
  hint?: string
}

/** Filled for those who are subscribed, for posts and rooms alike. */
export function SubscriptionToggle({
  subscribed,
  withText,
  isBusy = false,
  hint,
  width = '100%',
  onClick,
  ...button
}: SubscriptionToggleProps) {
  const label = useTranslate({ id: 'subscribe', defaultText: 'Subscribe' })
  const name = withText
    ? { text: <Translate id={subscribed ? 'subscribed' : 'subscribe'} /> }
    : hint
      ? { 'aria-label': hint, title: hint }
      : { 'aria-label': label, 'aria-pressed': subscribed, title: label }
  return (
    <Button
      tertiary={!subscribed}
      withBorder
      center={!withText}
      aria-disabled={isBusy || undefined}
      style={{
        borderColor: subscribed ? 'transparent' : undefined, // unseen, so that the button keeps its width
        ...(isBusy && { opacity: 0.7, transition: 'opacity 150ms 400ms', cursor: 'default' }),
      }}
      onClick={isBusy ? undefined : onClick}
      width={withText ? width : '2.5rem'}
      rightIcon={faRss}
      {...name}
      {...button}
    />
  )
}
