/*
 * Heads the home list with a house icon, its translated title and the button to its settings; the
 * pathname is only handed on, for the button to choose between settings.
 */
import { faHouse } from '@fortawesome/free-solid-svg-icons/faHouse'
import { Icon } from 'kits/icons/iconIndex'
import { Translate } from '~/_translate/Translate'
import { HeaderIcon } from './HeaderIcon'
import { HomePersonalizeButton } from './HomePersonalizeButton'
import { ListHeader } from './ListHeader'

export const HomeListHeader = ({ pathname }: { pathname: string }) => (
  <ListHeader
    name={<Translate id="home_header" />}
    topLeftComponent={
      <HeaderIcon>
        <Icon icon={faHouse} />
      </HeaderIcon>
    }
    topRightComponent={<HomePersonalizeButton pathname={pathname} />}
  />
)
