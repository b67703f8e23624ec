/*
 * Lays out the screen where the menu is edited: the tree, a welcome text beside it, and
 * MenuEditorProvider put around them by withProviderAroundModals. The default export draws this
 * for whoever opens it and checks the account's level separately, in an effect that opens a modal
 * over the screen.
 */
import { styled, T4, TextBody } from 'kits/settings-theme/themeIndex'
import { useEffect } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { withProviderAroundModals } from '~/_components/Modals/withProviderAroundModals'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { Translate } from '~/_translate/Translate'
import { MenuEditorProvider } from './MenuEditorContext'
import { TreeComponent } from './TreeComponent'

/**
 * On mobile the reversed column puts the welcome text above the tree, although the tree comes
 * first in the markup.
 */
const Screen = styled('div')(({ theme: { mediaBreakpoints } }) => ({
  display: 'flex',
  height: '100%',
  [`@media ${mediaBreakpoints.mobile}`]: { flexDirection: 'column-reverse' },
}))
const Welcome = styled('div')(({ theme: { mediaBreakpoints } }) => ({
  flex: 1,
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'center',
  gap: '0.5rem',
  padding: '1rem',
  textAlign: 'center',
  textWrap: 'balance',
  [`@media ${mediaBreakpoints.mobile}`]: { flex: 'none', gap: 0 },
}))

const Editor = withProviderAroundModals(MenuEditorProvider)(() => (
  <Screen>
    <TreeComponent />
    <Welcome>
      <T4 as="h2">
        <Translate id="global_menu_editor_welcome" />
      </T4>
      <TextBody as="p" style={{ maxWidth: '32rem' }}>
        <Translate id="global_menu_editor_details" />
      </TextBody>
    </Welcome>
  </Screen>
))

/** Where the menu of the whole tenant is rearranged. Only super administrators may: others go over to such an account. */
export default function MenuEditor() {
  const { isAppAdmin, isSuperAdmin } = useGetMyUserAdminLevel()
  const { openModal } = useModal()
  // Someone who is neither kind of administrator gets no dialog from here.
  const needsOtherAccount = isAppAdmin && !isSuperAdmin
  useEffect(() => {
    if (!needsOtherAccount) return
    const title = <Translate id="edit_menu" />
    // React runs what an effect returns as its cleanup, so the result of openModal has to be
    // handed on.
    return openModal(ModalTypes.menuEditSwitchAccount, { title, permanent: true, width: '24rem' })
  }, [needsOtherAccount, openModal])
  return <Editor />
}
