/*
 * Switches the sending of a newsletter on or off. The switch keeps no state of its own: it shows
 * the status it is given, so it turns only when a new status comes in after the request. Meanwhile
 * it shows as loading, and a failure is told in a toast.
 */
import { Switch } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { useTranslate } from '~/_translate/useTranslate'
import { useDisableNewsletter, useEnableNewsletter } from '~/graphql/hooks/newsletters/newslettersHooksIndex'

/**
 * Positioned, so that it lies above the area of the card's open button and can be pressed by
 * itself.
 */
const AboveCard = styled('span')({ position: 'relative' })

interface NewsletterActiveSwitchProps {
  newsletterId: number
  status?: string | null
  /** Of the newsletter. */
  name?: string | null
}

/** Whether the newsletter is sent. */
export function NewsletterActiveSwitch({ newsletterId, status, name }: NewsletterActiveSwitchProps) {
  const { enableNewsletter } = useEnableNewsletter({ newsletterId })
  const { disableNewsletter } = useDisableNewsletter({ newsletterId })
  const { run, running } = useAction({ failure: 'toast' })
  // Any other status, also null or none, counts as off, and a press then enables the newsletter.
  const isActive = status === 'active'
  return (
    <AboveCard>
      <Switch
        relative
        aria-label={`${useTranslate({ id: 'active' })}: ${name}`}
        loading={running}
        checked={isActive}
        onChange={() => run(isActive ? disableNewsletter : enableNewsletter)}
      />
    </AboveCard>
  )
}
