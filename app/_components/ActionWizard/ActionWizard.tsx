import { styled } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useState } from 'react'
import { ActionWizardFooter } from './ActionWizardFooter'
import { ActionWizardHeader } from './ActionWizardHeader'
import { ActonWizardContent } from './ActonWizardContent'
import type { WizardStep } from './WizardStep'

const column = { display: 'flex', flexDirection: 'column' } as const

/**
 * For a wizard, and what stands above it. In a frame that fills the window it does so too; other frames are as high as what
 * they hold.
 */
export const WizardFrame = styled('div')({
  ...column,
  width: 'min(50rem, 100vw - 1rem)',
  minWidth: '100%',
  height: 'calc(100dvh - 6rem)',
  minHeight: '100%',
})
const Steps = styled('div')({ ...column, flex: 1, minHeight: 0 })

interface ActionWizardProps {
  orderedSteps: WizardStep[]
  /** The index of the step that it starts with. */
  currentStep?: number
  onCancel: () => void
  onSave: () => void
  /** While it lasts, the member stays at the last step. */
  saveLoading: boolean
  /** Stands above the buttons. */
  children?: ReactNode
}

/** Leads through some steps, back at any time and on from a complete step only, and saves at the last one. */
export function ActionWizard({
  orderedSteps,
  currentStep = 0,
  onCancel,
  onSave,
  saveLoading,
  children,
}: ActionWizardProps) {
  const [step, setStep] = useState(currentStep)
  const place = { steps: orderedSteps, currentStep: step, setCurrentStep: setStep, saveLoading }
  return (
    <Steps>
      <ActionWizardHeader {...place} />
      <ActonWizardContent steps={orderedSteps} currentStep={step} />
      {children}
      <ActionWizardFooter {...place} onCancel={onCancel} onSave={onSave} />
    </Steps>
  )
}
