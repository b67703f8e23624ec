import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass'
import { useFetchWhenIdle } from 'kits/loaders/useFetchWhenIdle'
import { useHistory } from 'kits/router/AppRouter'
import { type MouseEvent, useContext } from 'react'
import { ModalBodies } from '~/_components/Modals/ModalBodies'
import { ModalContainerType, ModalTypes, useModal } from '~/_components/Modals/useModal'
import { escapeValue, getSearchPath } from '~/_helpers/location/searchValue'
import { useTranslate } from '~/_translate/useTranslate'
import { useKeywordSearch } from '~/plugins/KeywordSearch/useKeywordSearch'
import { useDrawerContext } from '../DrawerContext'
import { useSplitPaneContext } from '../SplitPane'
import { IconContainer } from './IconContainer'
import { StyledIcon } from './styledComponents'

/** Searches over the present screen where the tenant has a plugin for it, else on the search screen. */
export function SearchButton() {
  const history = useHistory()
  const { openModal } = useModal()
  const { isActive, listItemType } = useKeywordSearch()
  const { isMobile, toggleSidebar, handleHeaderNavClickAction } = useDrawerContext()!
  const { setShowDetails } = useSplitPaneContext()
  const { keywordSearch } = useContext(ModalBodies)
  useFetchWhenIdle({ fetchCode: isActive ? keywordSearch?.fetchCode : undefined }) // or the first letters were lost
  const label = useTranslate({ id: 'search', defaultText: 'Search' })

  const handleAdvancedSearch = (event: MouseEvent, keyword = '') =>
    handleHeaderNavClickAction(event, () => {
      toggleSidebar(false)(event)
      setShowDetails(false)
      history.push(getSearchPath(`q=${escapeValue(keyword)}`))
    })
  const openKeywordSearch = () =>
    openModal(
      ModalTypes.keywordSearch,
      { hideLazyLoader: true, containerType: ModalContainerType.slim, width: isMobile ? '100%' : '32rem' },
      { handleAdvancedSearch, listItemType },
    )
  return (
    <IconContainer id="nav-search">
      <StyledIcon
        icon={faMagnifyingGlass}
        label={label}
        onClick={isActive ? openKeywordSearch : (event) => handleAdvancedSearch(event)}
      />
    </IconContainer>
  )
}
