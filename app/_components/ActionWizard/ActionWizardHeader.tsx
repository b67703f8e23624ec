import { faAngleRight } from '@fortawesome/free-solid-svg-icons/faAngleRight'
import { Icon } from 'kits/icons/iconIndex'
import { readableInk, styled, T5 } from 'kits/settings-theme/themeIndex'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { Fragment } from 'react'
import { HeaderTab } from './HeaderTab'
import type { WizardStep } from './WizardStep'

const Bar = styled('nav')(({ theme }) => ({
  flex: 'none',
  borderBottom: `1px solid ${theme.color.neutral[200]}`,
}))
const Row = styled('div')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  height: '3.5rem',
  padding: '0 1rem',
})
const Arrow = styled(Icon)(({ theme }) => ({
  color: theme.color.neutral[300],
  fontSize: '0.875rem',
  '&[data-passed]': { color: readableInk(theme.color.primary, theme) },
}))
const Title = styled(T5)(({ theme }) => ({
  padding: '0.5rem 1rem',
  background: theme.color.neutral[50],
  textAlign: 'center',
}))

export interface WizardPlace {
  steps: WizardStep[]
  currentStep: number
  setCurrentStep: (step: number) => void
  saveLoading: boolean
}

/** Shows how far the member has come, and leads back. */
export function ActionWizardHeader({ steps, currentStep, setCurrentStep, saveLoading }: WizardPlace) {
  const { isMobile } = useMobileDesktopMedia()
  return (
    <Bar>
      <Row>
        {steps.map(({ id, title, icon }, index) => (
          <Fragment key={id}>
            {index > 0 && <Arrow icon={faAngleRight} size={1} data-passed={index <= currentStep || undefined} />}
            <HeaderTab
              {...{ title, icon }}
              hasTitle={!isMobile}
              isCurrent={index === currentStep}
              isAhead={index > currentStep}
              disabled={saveLoading}
              onClick={() => setCurrentStep(index)}
            />
          </Fragment>
        ))}
      </Row>
      {isMobile && <Title>{steps[currentStep]?.title}</Title>}
    </Bar>
  )
}
