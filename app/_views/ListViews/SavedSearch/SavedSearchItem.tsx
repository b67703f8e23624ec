/*
 * Renders one saved search as a card that is a single link: its name on top and a view of its
 * filters below. The link is built from the stored parameters, while the filters are drawn from
 * the separate `typeSpecificProps`.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import { Link } from 'react-router'
import { Cover, CoverIconType, CoverLabelBase } from '~/_components/ListItems/Base/listItemsBaseIndex'
import { getSearchPath } from '~/_helpers/location/searchValue'
import { ActiveFiltersViewOnly } from '~/_views/ListViews/ListFilterComponents'
import { ListItem } from '~/navigation/SplitPane'

const Area = styled(Link)({
  color: 'inherit',
  textDecoration: 'none',
  '&:focus-visible': { outlineOffset: -2 }, // the card would cut off a ring outside
})
const Head = styled('div')({ padding: '0.5rem' })
/**
 * Padding goes to children that have content, so a search without filters to show leaves no blank
 * band under its name.
 */
const Filters = styled('div')(({ theme: { color } }) => ({
  background: color.neutral[50],
  '& > :not(:empty)': { padding: '0.5rem' },
}))

interface SavedSearchItemProps {
  /**
   * Each part may be missing or null. Without `params` the path is built from an empty string, and
   * spreading a null `typeSpecificProps` adds no props.
   */
  search: { name?: string | null; params?: string | null; typeSpecificProps?: Record<string, unknown> | null }
}

/** A search that a member has saved, with what they had searched for. */
export const SavedSearchItem = ({ search: { name, params, typeSpecificProps } }: SavedSearchItemProps) => (
  <ListItem>
    <Area to={getSearchPath(params ?? '')}>
      <Head>
        <CoverLabelBase cover={<Cover type={CoverIconType.search} />} title={name} />
      </Head>
      <Filters>
        <ActiveFiltersViewOnly {...typeSpecificProps} />
      </Filters>
    </Area>
  </ListItem>
)
