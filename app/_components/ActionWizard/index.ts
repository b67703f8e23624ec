export { ActionWizard, WizardFrame } from './ActionWizard'
export type { WizardStep } from './WizardStep'
