/*
 * Draws the retry button and passes the caller's click handler and ref on to it; it keeps no
 * state, so the row decides what is sent again.
 */
import { faRotateRight } from '@fortawesome/free-solid-svg-icons/faRotateRight'
import { Button } from 'kits/buttons/Button'
import { useText } from 'kits/settings-theme/failureText'
import type { Ref } from 'react'

interface RetryUploadButtonProps {
  onClick: () => void
  ref?: Ref<HTMLButtonElement>
}

/** Sends a file again that hasn't arrived. */
export function RetryUploadButton(props: RetryUploadButtonProps) {
  const text = useText('retry_upload', 'Retry upload')
  return <Button tertiary width="fit-content" text={text} rightIcon={faRotateRight} {...props} />
}
