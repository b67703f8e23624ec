import { styled } from 'kits/settings-theme/themeIndex'
import { Link } from 'react-router'
import { routes } from '~/navigation/routes'
import { ListItem } from '~/navigation/SplitPane'
import { Cover, CoverIconType, CoverLabelBase } from '../Base/listItemsBaseIndex'

const Area = styled(Link)({
  padding: '0.5rem',
  color: 'inherit',
  textDecoration: 'none',
  '&:focus-visible': { outlineOffset: -2 }, // the card would cut off a ring outside
})

interface SavedSearchItemProps {
  search: { name?: string | null; params?: string | null }
}

/** A search that a member has saved, with what they had searched for. */
export const SavedSearchItem = ({ search: { name, params } }: SavedSearchItemProps) => (
  <ListItem>
    <Area to={{ pathname: routes.search, search: `?${params ?? ''}` }}>
      <CoverLabelBase cover={<Cover type={CoverIconType.search} />} title={name} />
    </Area>
  </ListItem>
)
