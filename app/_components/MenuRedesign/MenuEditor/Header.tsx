/*
 * Draws the strip with the filter field and the icon for a new category. It holds no state: what
 * is typed goes to the editor's context, which then lists the found ids in place of the menu's own
 * order. The icon opens the item dialog without an id, so that it starts with an empty name.
 */
import { faFolderPlus } from '@fortawesome/free-solid-svg-icons/faFolderPlus'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { MenuFilter } from '~/_components/MenuRedesign/Shared/MenuFilter'
import { useTranslate } from '~/_translate/useTranslate'
import { useMenuEditorContext } from './MenuEditorContext'
import { useOpenItemDialog } from './useOpenItemDialog'

const Row = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.25rem', padding: '0.5rem' })

export function Header() {
  const { filterActive, onFilterChange, inputFilterRef, onFilterFocus, onFilterClear } = useMenuEditorContext()
  const openItemDialog = useOpenItemDialog()
  return (
    <Row>
      <MenuFilter
        placeholder={useTranslate({ id: 'find_menu_items' })}
        inputRef={inputFilterRef}
        filterActive={filterActive}
        onFilterChange={onFilterChange}
        onFocus={onFilterFocus}
        onClear={onFilterClear}
      />
      <Icon
        icon={faFolderPlus}
        label={useTranslate({ id: 'create_new_category' })}
        onClick={() => openItemDialog('new')}
      />
    </Row>
  )
}
