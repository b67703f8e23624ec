/*
 * Turns a contact value into its icon, colour and text. The value is looked up as a key, and the
 * colour is worked out from the theme only when the row is styled.
 */
import { faBell } from '@fortawesome/free-solid-svg-icons/faBell'
import { faCheck } from '@fortawesome/free-solid-svg-icons/faCheck'
import { faCheckDouble } from '@fortawesome/free-solid-svg-icons/faCheckDouble'
import { faEnvelope } from '@fortawesome/free-solid-svg-icons/faEnvelope'
import { Icon } from 'kits/icons/iconIndex'
import { readableInk, styled, type Theme } from 'kits/settings-theme/themeIndex'

const secondaryOf = ({ color }: Theme) => color.secondary || color.neutral[400]
const looks = {
  Both: { icon: faCheckDouble, colorOf: ({ color }: Theme) => color.primary },
  Push: { icon: faBell, colorOf: secondaryOf },
  Email: { icon: faEnvelope, colorOf: secondaryOf },
}

/**
 * colorOf is for styling only and is kept from the DOM element.
 */
const Row = styled('span', { shouldForwardProp: (name) => name !== 'colorOf' })<{ colorOf?: (theme: Theme) => string }>(
  ({ theme, colorOf }) => ({
    display: 'flex',
    alignItems: 'center',
    '& > .icon': colorOf && { color: readableInk(colorOf(theme), theme) },
  }),
)

/** By which ways a member can be reached. */
export function IconCell({ value }: { value?: string | null }) {
  if (!value) return null
  // The type admits undefined because the value may be a string without a look: 'Push' gets a bell
  // in the secondary colour, an unlisted one a plain check without a colour rule.
  const look = looks[value as keyof typeof looks] as (typeof looks)['Both'] | undefined
  return (
    <Row colorOf={look?.colorOf}>
      <Icon icon={look?.icon ?? faCheck} size={2} />
      {value}
    </Row>
  )
}
