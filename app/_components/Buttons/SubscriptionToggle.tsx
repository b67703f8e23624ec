import { faRss } from '@fortawesome/free-solid-svg-icons/faRss'
import { Button, type ButtonProps } from 'kits/buttons/buttonIndex'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'

interface SubscriptionToggleProps extends Pick<ButtonProps, 'ref' | 'width' | 'onClick'> {
  subscribed: boolean
  /** Without it, the icon alone says what the button does. */
  withText: boolean
}

/** Filled for those who are subscribed, for posts and rooms alike. */
export function SubscriptionToggle({ subscribed, withText, width = '100%', ...button }: SubscriptionToggleProps) {
  const label = useTranslate({ id: 'subscribe', defaultText: 'Subscribe' })
  const name = withText
    ? { text: <Translate id={subscribed ? 'subscribed' : 'subscribe'} /> }
    : { 'aria-label': label, 'aria-pressed': subscribed, title: label }
  return (
    <Button
      type="button"
      tertiary={!subscribed}
      withBorder
      // The edge stays unseen, so that the button keeps its width.
      style={subscribed ? { borderColor: 'transparent' } : undefined}
      width={withText ? width : '2.5rem'}
      rightIcon={faRss}
      {...name}
      {...button}
    />
  )
}
