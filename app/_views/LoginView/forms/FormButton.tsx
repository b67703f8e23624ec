import { faArrowRight } from '@fortawesome/free-solid-svg-icons/faArrowRight'
import { Button, type ButtonProps } from 'kits/buttons/buttonIndex'
import { useEffect, useRef } from 'react'

/** The main button of each signed-out form; it rests while the form's request is under way. */
export function FormButton(props: ButtonProps) {
  const { disabled } = props
  const button = useRef<HTMLButtonElement>(null)

  // Browsers take the focus from a button that rests: it comes back unless another element has it.
  useEffect(() => {
    if (!disabled || document.activeElement !== button.current) return
    return () => {
      if (document.activeElement?.contains(button.current)) button.current?.focus()
    }
  }, [disabled])
  return <Button rightIcon={faArrowRight} padded loading={disabled} {...props} ref={button} />
}
