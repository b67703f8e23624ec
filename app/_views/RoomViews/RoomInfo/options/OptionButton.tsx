import { Button, type ButtonProps } from 'kits/buttons/buttonIndex'
import { getSystemIcon } from 'kits/icons/iconIndex'
import type { RoomAction } from '~/_components/Room/OpenRoom/describeRoom'
import { Translate } from '~/_translate/Translate'

export interface OptionButtonProps
  extends Pick<RoomAction, 'label' | 'icon'>,
    Pick<ButtonProps, 'onClick' | 'loading' | 'ref'> {}

/** The one look of all that can be done with a room. */
export const OptionButton = ({ label, icon, ...button }: OptionButtonProps) => (
  <Button
    type="button"
    tertiary
    withBorder
    padded
    text={<Translate id={label} />}
    rightIcon={getSystemIcon(icon)}
    {...button}
  />
)
