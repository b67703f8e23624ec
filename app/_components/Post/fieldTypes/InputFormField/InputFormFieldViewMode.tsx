import { TextBody } from 'kits/settings-theme/themeIndex'
import { MessageHTMLContent } from '~/_components/HTMLContent/MessageHTMLContent'
import { CallTextComponents } from '~/_components/Profile/ProfileDetails/UserProfileAttribute/CallTextComponents'
import type { FieldComponentProps } from '../FieldComponentProps'
import { ViewLabel } from '../ViewLabel'

const dollars = new Intl.NumberFormat('en-US', { style: 'currency', currency: 'USD' })

export function InputFormFieldViewMode({
  name,
  label,
  options,
  savedValue,
}: FieldComponentProps<string, string | number>) {
  if (!savedValue) return null
  const isAmount = options?.filter === 'commaNumber' && options.prefix === '$' && Number.isFinite(Number(savedValue))
  return (
    <div>
      <ViewLabel>{label?.post}</ViewLabel>
      <TextBody as="div">
        {isAmount ? dollars.format(Number(savedValue)) : <MessageHTMLContent textContent={String(savedValue)} />}
      </TextBody>
      <CallTextComponents value={savedValue} name={name} />
    </div>
  )
}
