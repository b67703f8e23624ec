import { Button } from 'kits/buttons/buttonIndex'
import { useStore } from 'kits/react-tools/useStore'
import { useSettings } from 'kits/settings-theme/settingsIndex'
import { SavingToast } from 'kits/toasts/toastIndex'
import { FormEnd, SaveButton } from '~/_components/RecordForm/FormEnd'
import { Translate } from '~/_translate/Translate'
import { useBrandingPageContext } from './BrandingPageContext'
import { isModified, toPreviewSettings } from './brandingValues'

/** Saves the look for everybody, or shows it to the administrator alone. */
export function ActionButtons() {
  const form = useBrandingPageContext()
  const { isPreview, setPreviewSettings } = useSettings()
  const canPreview = useStore(form, ({ values }) => isModified(values, form.getChanges()))
  const isSaving = useStore(form, (state) => state.isSaving)
  return (
    <FormEnd>
      {isSaving && <SavingToast message="Updating theme settings..." />}
      {canPreview && (
        <Button
          tertiary
          withBorder
          width="fit-content"
          text={<Translate id="preview" />}
          disabled={isPreview}
          onClick={() => setPreviewSettings(toPreviewSettings(form.collect()))}
        />
      )}
      {/* at the edge: the other one may come while this is being pressed, and would move it away */}
      <SaveButton form={form} rightIcon={null} savedText="Theme settings successfully set. Applying changes..." />
    </FormEnd>
  )
}
