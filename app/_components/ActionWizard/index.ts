export { ActionWizard } from './ActionWizard'
export type { WizardStep } from './WizardStep'
