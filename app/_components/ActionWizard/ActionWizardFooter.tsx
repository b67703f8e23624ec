import { faArrowLeft } from '@fortawesome/free-solid-svg-icons/faArrowLeft'
import { faArrowRight } from '@fortawesome/free-solid-svg-icons/faArrowRight'
import { faFloppyDisk } from '@fortawesome/free-solid-svg-icons/faFloppyDisk'
import GlobalStyles from '@mui/material/GlobalStyles'
import { Button, type ButtonProps } from 'kits/buttons/buttonIndex'
import { ignoreRepeatedClick } from 'kits/react-tools/isRepeatedClick'
import { styled } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import type { WizardPlace } from './ActionWizardHeader'

const Bar = styled('div')(({ theme }) => ({
  flex: 'none',
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  boxSizing: 'border-box',
  height: '4rem',
  padding: '0 1rem',
  borderTop: `1px solid ${theme.color.neutral[200]}`,
  '& > :first-of-type': { marginRight: 'auto' },
}))

const BarButton = (props: ButtonProps) => <Button type="button" width="fit-content" {...props} />

interface ActionWizardFooterProps extends WizardPlace {
  onCancel: () => void
  onSave: () => void
}

export function ActionWizardFooter({
  steps,
  currentStep,
  setCurrentStep,
  saveLoading,
  onCancel,
  onSave,
}: ActionWizardFooterProps) {
  const isLast = currentStep === steps.length - 1
  // "Back" never moves under the pointer: what leads on keeps its place, seen or not.
  const place = { minWidth: '7rem', visibility: steps[currentStep]?.isComplete ? undefined : 'hidden' } as const
  return (
    // the second press of a double click would hit what the next step has in that place
    <Bar onClickCapture={ignoreRepeatedClick}>
      {/* toasts keep clear of the bar, which stands a little above the window's edge */}
      <GlobalStyles styles={{ body: { '--bottom-bar': '5rem' } }} />
      {/* what is on its way can't be taken back */}
      <BarButton tertiary text={<Translate id="cancel" />} disabled={saveLoading} onClick={onCancel} />
      {currentStep > 0 && (
        <BarButton
          tertiary
          leftIcon={faArrowLeft}
          text={<Translate id="back" defaultText="Back" />}
          disabled={saveLoading}
          onClick={() => setCurrentStep(currentStep - 1)}
        />
      )}
      {isLast ? (
        <BarButton
          style={place}
          rightIcon={faFloppyDisk}
          text={<Translate id="save" />}
          loading={saveLoading}
          disabled={saveLoading}
          onClick={onSave}
        />
      ) : (
        <BarButton
          style={place}
          rightIcon={faArrowRight}
          text={<Translate id="continue_normal" defaultText="Continue" />}
          onClick={() => setCurrentStep(currentStep + 1)}
        />
      )}
    </Bar>
  )
}
