import { Input } from 'kits/form-controls/formControlsIndex'
import type { ComponentProps } from 'react'
import { useTranslate } from '~/_translate/useTranslate'

interface FormFieldProps extends Omit<ComponentProps<typeof Input>, 'placeholder'> {
  /** The id of the phrase that stands in the empty field and names it. */
  phrase: string
}

/** A field that a signed-out form can't do without. */
export function FormField({ phrase, ...field }: FormFieldProps) {
  const text = useTranslate({ id: phrase })
  return <Input placeholder={text} aria-label={text} required padded style={{ textOverflow: 'ellipsis' }} {...field} />
}
