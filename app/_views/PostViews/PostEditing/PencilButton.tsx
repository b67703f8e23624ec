/*
 * Draws the button as a wide one with text or a narrow one with just the icon, and begins to fetch
 * what editing needs as soon as the pointer or the focus reaches it.
 */
import { faPen } from '@fortawesome/free-solid-svg-icons/faPen'
import { Button, type ButtonProps } from 'kits/buttons/buttonIndex'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { fetchWrittenParts } from './writtenParts'

const prepare = () => void fetchWrittenParts().catch(() => {}) // the press tells of it

/**
 * What a caller passes besides `withText` is spread last, so it replaces the defaults of the
 * button, `disabled` and `onFocus` included.
 */
interface PencilButtonProps extends ButtonProps {
  withText: boolean
}

/** The look of every button that begins an edit. It waits for the whole post. */
export function PencilButton({ withText, ...button }: PencilButtonProps) {
  const label = useTranslate({ id: 'edit' })
  // A cached copy counts as not loaded yet: the button stays disabled until `saved` is there
  // without `cached`.
  const isDisabled = usePostContextState(
    ({ saved, recurringEvent }) => recurringEvent.isProcessing || !saved || !!saved.cached,
  )
  return (
    <Button
      type="button"
      secondary
      width={withText ? '100%' : '2.5rem'}
      text={withText ? <Translate id="edit" /> : undefined}
      rightIcon={faPen}
      aria-label={withText ? undefined : label}
      title={withText ? undefined : label}
      disabled={isDisabled}
      onPointerEnter={prepare}
      onFocus={prepare}
      {...button}
    />
  )
}
