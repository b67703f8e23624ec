/*
 * Displays a centred book icon with two translated lines, as a filler that takes no props and
 * holds no state.
 */
import { faBookOpen } from '@fortawesome/free-solid-svg-icons/faBookOpen'
import { Icon } from 'kits/icons/iconIndex'
import { styled, T4, T6 } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'

/**
 * The icon is coloured through its class from here, a shade lighter than the text; the height of
 * 65vh keeps the column's content near the middle of the view.
 */
const Column = styled('div')(({ theme: { color } }) => ({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'center',
  gap: '1rem',
  width: '100%',
  height: '65vh',
  color: color.neutral[500],
  textAlign: 'center',
  '& > .icon': { color: color.neutral[300], fontSize: '5rem' },
}))

/** Where a room has nothing to tell about itself, its list does. */
export const SelectItemToRead = () => (
  <Column>
    <Icon icon={faBookOpen} size={5} />
    <T4>
      <Translate id="select_an_item_to_read" />
    </T4>
    <T6>
      <Translate id="nothing_is_selected" />
    </T6>
  </Column>
)
