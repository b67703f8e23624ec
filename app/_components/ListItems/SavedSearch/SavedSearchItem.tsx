import { styled } from 'kits/settings-theme/themeIndex'
import { Link } from 'react-router'
import { Cover, CoverIconType, CoverLabelBase } from '~/_components/ListItems/Base/listItemsBaseIndex'
import { ActiveFiltersViewOnly } from '~/_components/Search/FilterChips/ActiveFiltersViewOnly'
import { escapeValue, getSearchPath, parseSearchValue } from '~/_helpers/location/searchValue'
import { ListItem } from '~/navigation/SplitPane'

const Area = styled(Link)({
  color: 'inherit',
  textDecoration: 'none',
  '&:focus-visible': { outlineOffset: -2 }, // the card would cut off a ring outside
})
const Head = styled('div')({ padding: '0.5rem' })
const Filters = styled('div')(({ theme: { color } }) => ({
  background: color.neutral[50],
  '& > :not(:empty)': { padding: '0.5rem' },
}))

interface SavedSearchItemProps {
  search: { name?: string | null; params?: string | null; typeSpecificProps?: Record<string, unknown> | null }
}

/** A search that a member has saved, with what they had searched for. */
export function SavedSearchItem({ search: { name, params, typeSpecificProps } }: SavedSearchItemProps) {
  const searchValue = params ?? ''
  // Tenants differ in how they write the keyword among the filters: here it is what a click will search for.
  const { q: keyword = '' } = parseSearchValue(searchValue)
  return (
    <ListItem>
      <Area to={getSearchPath(searchValue)}>
        <Head>
          <CoverLabelBase cover={<Cover type={CoverIconType.search} />} title={name} />
        </Head>
        <Filters>
          <ActiveFiltersViewOnly {...typeSpecificProps} keyword={escapeValue(keyword)} />
        </Filters>
      </Area>
    </ListItem>
  )
}
