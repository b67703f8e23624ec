import { faArrowRight } from '@fortawesome/free-solid-svg-icons/faArrowRight'
import { Button, type ButtonProps } from 'kits/buttons/buttonIndex'

/** The main button of each signed-out form; it rests while the form's request is under way. */
export const FormButton = (props: ButtonProps) => (
  <Button rightIcon={faArrowRight} padded loading={props.disabled} {...props} />
)
