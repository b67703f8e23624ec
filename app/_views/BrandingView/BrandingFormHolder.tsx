import { useStore } from 'kits/react-tools/useStore'
import { getMainDomainAsync } from 'kits/session-native/mainDomain'
import { fetchAppSettings, useSettings } from 'kits/settings-theme/settingsIndex'
import { useEffect, useMemo } from 'react'
import { useNavigate } from 'react-router'
import { useFloatingBar } from '~/_components/FloatingActionIndicator'
import { useRecordForm } from '~/_components/RecordForm/useRecordForm'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import { useSaveThemeSettings } from '~/graphql/hooks/settings/theme/useSaveThemeSettings'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'
import { routes } from '~/navigation/routes'
import { useBrandingEdit } from './BrandingPageContext'
import { type BrandingValues, brandingRules, toBrandingValues, toPreviewSettings } from './brandingValues'

const notSaved = new PhraseError('theme_not_saved', 'Updating of the theme settings unsuccessful')

function useBrandingForm() {
  const { settings, storedTheme: theme, refetch } = useSettings()
  const { app } = settings
  const { saveThemeSettings } = useSaveThemeSettings()
  return useRecordForm<BrandingValues>({
    empty: useMemo(() => toBrandingValues({ app, theme }), [app, theme]),
    held: useMemo(() => toBrandingValues({ app, theme }), [app, theme]),
    rules: brandingRules,
    read: async () => toBrandingValues(await fetchAppSettings(await getMainDomainAsync())),
    async save(values) {
      const result = await saveThemeSettings({
        primaryColor: { hex: values.primaryColor },
        secondaryColor: values.secondaryColor ? { hex: values.secondaryColor } : null,
        errorColor: values.errorColor ? { hex: values.errorColor } : null,
        neutralPalette: values.customNeutralPalette,
        sidebarPalette: values.sidebarPalette && { ...values.sidebarPalette },
        appIconFile: values.appIcon.file,
        appLogoFile: values.appBanner.file,
        appName: values.appName,
      })
      if (!result) throw notSaved
      if (result !== 'success') throw new Error(result)
      void refetch()
      const sent = ({ url }: BrandingValues['appIcon']) => ({ file: null, url })
      // an empty name isn't taken
      const appName = values.appName || app.app_name
      return { ...values, appName, appIcon: sent(values.appIcon), appBanner: sent(values.appBanner) }
    },
  })
}

/** Holds what administrators change in the look of their tenant, and shows it to them in the whole app on request. */
export function BrandingFormHolder() {
  const edit = useBrandingEdit()
  const isPageOpen = useStore(edit, (state) => state.isPageOpen)
  const form = useBrandingForm()
  const values = useStore(form, (state) => state.values)
  const { isPreview, setPreviewSettings, exitPreview, revertPreview } = useSettings()
  const navigate = useNavigate()

  useEffect(() => edit.set({ form }), [edit, form])
  useEffect(() => {
    if (isPreview) setPreviewSettings(toPreviewSettings(values))
  }, [isPreview, values, setPreviewSettings])
  useEffect(() => exitPreview, [exitPreview]) // the next member has a look of their own

  const revert = () => {
    form.reset()
    revertPreview()
  }
  useFloatingBar({
    labelId: 'preview_mode',
    isShown: isPreview,
    actions: [
      { id: 'exitPreview', label: <Translate id="exit_preview_mode" />, onClick: exitPreview },
      { id: 'revertPreview', label: <Translate id="revert" />, onClick: revert },
      {
        id: 'returnToBranding',
        label: <Translate id="branding_return" />,
        onClick: () => void navigate(routes.brandingPage),
        hideOnPathnameMatch: [routes.brandingPage, '/created/customizeicons'],
        extraButtonProps: { secondary: true },
      },
    ],
  })
  // Other screens may be left; the page itself asks while it is open.
  return isPageOpen ? null : <UnsavedWorkGuard when={(next) => !next && form.isUnsaved()} />
}
