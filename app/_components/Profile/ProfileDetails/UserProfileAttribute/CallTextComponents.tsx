import { Button } from 'kits/buttons/Button'
import { isNativeShell, nativeShell } from 'kits/session-native/nativeShell'
import { styled } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'

/** North American numbers at the end of a text, with or without an extension. */
export const US_NUMBERS =
  /(?:\+?1\s*(?:[.-]\s*)?)?[2-9](?:1[02-9]|[02-8]\d)\s*(?:[.-]\s*)?[2-9](?:1[02-9]|[02-9]\d)\s*(?:[.-]\s*)?\d{4}\s*(?:(?:#|x\.?|ext\.?|extension)\s*\d+\s*)?$/

/** Numbers with the code of their country, anywhere in a text. */
export const INTERNATIONAL_NUMBERS = /\(?\+\d{1,3}\)? ?-?\d{1,3} ?-?\d{3,5} ?-?\d{4}/

const isPhoneNumber = (value: unknown) =>
  (typeof value === 'string' || typeof value === 'number') &&
  [US_NUMBERS, INTERNATIONAL_NUMBERS].some((pattern) => pattern.test(String(value)))

const Buttons = styled('div')({ display: 'flex', flexShrink: 0, gap: '0.5rem', margin: '0 0.5rem' })

/** On phones, calls and texts whoever has the number that a field holds. */
export function CallTextComponents({ value, name }: { value?: unknown; name?: string }) {
  if (!isNativeShell() || !isPhoneNumber(value)) return null
  const open = (scheme: 'tel' | 'sms') => nativeShell().browser?.open(`${scheme}:${value}`, '_system')
  const look = { type: 'button', tertiary: true, withBorder: true, width: 'fit-content' } as const
  return (
    <Buttons>
      <Button {...look} text={<Translate id="call" defaultText="Call" />} onClick={() => open('tel')} />
      {name === 'mobile_number' && (
        <Button {...look} text={<Translate id="sms" defaultText="SMS" />} onClick={() => open('sms')} />
      )}
    </Buttons>
  )
}
