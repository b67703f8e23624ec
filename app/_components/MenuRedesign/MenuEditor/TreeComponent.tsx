/*
 * Shows the menu being edited as a tree in the colours of the sidebar, with the filter above it
 * and the buttons to save or cancel below. The rows come from the editor's context: its root ids
 * become one node, the open rows are worked out from that, and each is drawn by its kind. Saving
 * only opens a dialog that does the rest, while cancelling drops the changes and leaves at once.
 * Until there is a menu, a loader or the failure to read it takes the tree's place.
 */
import { mapValues } from 'es-toolkit/object'
import { Button } from 'kits/buttons/buttonIndex'
import { Loader } from 'kits/loaders/loaderIndex'
import { useGoBack } from 'kits/router/useGoBack'
import { styled, T3 } from 'kits/settings-theme/themeIndex'
import { useMemo, useRef } from 'react'
import { NoMatch } from '~/_components/MenuRedesign/Menu/Components/notices'
import { SHOW_ALL } from '~/_components/MenuRedesign/Menu/Hooks/fixOrderMenuItems'
import { constructNode, type OpenStates } from '~/_components/MenuRedesign/Shared/openRows'
import { StyledTreeComponent } from '~/_components/MenuRedesign/Shared/StyledComponents/StyledTreeComponent'
import { sidebarColors } from '~/_components/MenuRedesign/Shared/sidebarColors'
import { useOpenRows } from '~/_components/MenuRedesign/Shared/useOpenRows'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { Translate } from '~/_translate/Translate'
import { noMenu } from '~/graphql/hooks/menu'
import { useSwitchBackUser } from '~/graphql/hooks/user/mutations/useSwitchBackUser'
import { useIsLoggedInAs } from '~/graphql/hooks/user/query/useIsLoggedInAs'
import { routes } from '~/navigation/routes'
import { Header } from './Header'
import { useMenuEditorContext } from './MenuEditorContext'
import { StyledNode } from './StyledNode'

const Column = styled('div')(({ theme: { mediaBreakpoints } }) => ({
  flex: 'none',
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  boxSizing: 'border-box',
  width: '22rem',
  padding: '1rem',
  [`@media ${mediaBreakpoints.mobile}`]: { flex: 1, width: '100%', minHeight: 0, paddingTop: 0 },
}))
/** As high as a toast: each change is told above the panel, whose buttons stay free. On phones other words are seen there. */
const Title = styled(T3)(({ theme: { mediaBreakpoints } }) => ({
  margin: 0,
  lineHeight: '2.5rem',
  [`@media ${mediaBreakpoints.mobile}`]: { position: 'absolute', clipPath: 'inset(50%)' },
}))
const Panel = styled('div')(({ theme: { color } }) => ({
  ...sidebarColors(color),
  flex: 1,
  display: 'flex',
  flexDirection: 'column',
  minHeight: 0,
  overflow: 'hidden',
  borderRadius: 6,
  background: 'var(--menu-background)',
  color: 'var(--menu-text)',
}))
/**
 * Without the zero minimum a long tree would not shrink below its content, and would push the
 * buttons out of view.
 */
const Tree = styled('div')({ flex: 1, minHeight: 0 })
/**
 * Reversed, so that the save button stands on the right but is reached first by Tab. Cancel fills
 * the row while it is alone.
 */
const Buttons = styled('div')({ display: 'flex', flexDirection: 'row-reverse', gap: '0.5rem', '& > *': { flex: 1 } })

function MenuRows() {
  const { menuRoot, menuItems, filterActive } = useMenuEditorContext()
  // Kept in a ref, so the open rows survive each redraw, and also a filter that is set and
  // cleared.
  const openStates = useRef<OpenStates>(new Map())
  // The rows are worked out from a single node, so the ids at the top are made its children.
  const root = useMemo(() => constructNode({ children: menuRoot }), [menuRoot])
  // what was found stands in one list
  const shown = useMemo(
    () => (filterActive ? mapValues(menuItems, ({ children: _, ...item }) => item) : menuItems),
    [filterActive, menuItems],
  )
  // While a filter is on, the items have lost their children, so a category that was open doesn't
  // list them again below itself. The found ids also name the list, which makes each new result a
  // list of its own. If the row that clears the filter comes first, nothing was found, and the
  // notice says so.
  const { rows, toggle } = useOpenRows(root, shown, openStates)
  return (
    <StyledTreeComponent
      rows={rows}
      items={shown}
      start={0}
      listId={filterActive ? menuRoot.join() : ''}
      notice={menuRoot[0] === SHOW_ALL && <NoMatch />}
    >
      {({ item, level, isOpen }, tabIndex) => <StyledNode {...{ item, level, isOpen, tabIndex, toggle }} />}
    </StyledTreeComponent>
  )
}

/** The way out without a save. */
function CancelButton() {
  const { dropChanges } = useMenuEditorContext()
  const isLoggedInAs = useIsLoggedInAs()
  const { switchBackUser, loading } = useSwitchBackUser({ startAt: routes.home })
  const goBack = useGoBack(routes.home)
  const cancel = async () => {
    // The changes have to go first, since the guard against losing unsaved work asks whether there
    // are any when the page is left. If the accounts can't be switched the user stays here, and
    // gets them back.
    const bringBack = dropChanges()
    if (!isLoggedInAs) goBack()
    else if ((await switchBackUser()) === false) bringBack()
  }
  return <Button secondary center text={<Translate id="cancel" />} loading={loading} onClick={() => void cancel()} />
}

/** The menu as a tree whose rows open their dialogs, and the ways out of the editor. */
export function TreeComponent() {
  const { hasMenu, loading, error, refetch, menuHasChanged, savingChanges } = useMenuEditorContext()
  const isLogginInAs = useIsLoggedInAs()
  const { openModal } = useModal()
  // A menu that came empty brings no error of its own, so `noMenu` is shown for it. Cancel stays
  // within reach, as the editor can't be used.
  if (!hasMenu)
    return (
      <Column>
        {loading ? (
          <Loader size={40} isRelative text={<Translate id="loading_menu_editor" />} />
        ) : (
          <>
            <ReadFailure error={error ?? noMenu} onRetry={refetch} />
            <CancelButton />
          </>
        )}
      </Column>
    )

  // Nothing is sent yet. The dialog is told whether the session runs under another account,
  // because it then has to switch back after the save.
  const save = () => openModal(ModalTypes.menuSaveConfirm, { title: <Translate id="save_changes" /> }, { isLogginInAs })
  return (
    <Column>
      <Title as="h1">
        <Translate id="edit_menu" />
      </Title>
      <Panel>
        <Header />
        <Tree>
          <MenuRows />
        </Tree>
      </Panel>
      <Buttons>
        {menuHasChanged && <Button center text="Save Changes" loading={savingChanges} onClick={save} />}
        <CancelButton />
      </Buttons>
    </Column>
  )
}
