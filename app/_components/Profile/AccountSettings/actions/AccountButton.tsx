/*
 * Gives the account actions one look; `label` is translated, while `loading` and `onClick` reach
 * the button through `rest`.
 */
import { Button } from 'kits/buttons/buttonIndex'
import type { IconDefinition } from 'kits/icons/iconIndex'
import { Translate } from '~/_translate/Translate'

interface AccountButtonProps {
  /** The id of its phrase. */
  label: string
  icon: IconDefinition
  loading?: boolean
  onClick: () => void
}

export const AccountButton = ({ label, icon, ...rest }: AccountButtonProps) => (
  <Button tertiary withBorder type="button" text={<Translate id={label} />} rightIcon={icon} {...rest} />
)
