import { styled } from 'kits/settings-theme/themeIndex'
import { ActionWizardContentPage } from './ActionWizardContentPage'
import type { WizardStep } from './WizardStep'

const Window = styled('div')({
  position: 'relative',
  flex: 1,
  minHeight: 0,
  overflow: 'clip', // unlike what is hidden, it can't be scrolled to a page beside the shown one
})

interface ActonWizardContentProps {
  steps: WizardStep[]
  currentStep: number
}

/** One page for each step, side by side, of which the present one is seen. */
export const ActonWizardContent = ({ steps, currentStep }: ActonWizardContentProps) => (
  <Window>
    {steps.map(({ id, title, component }, index) => (
      <ActionWizardContentPage key={id} title={title} distance={index - currentStep}>
        {component}
      </ActionWizardContentPage>
    ))}
  </Window>
)
