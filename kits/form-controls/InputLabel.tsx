import { faCircleInfo } from '@fortawesome/free-solid-svg-icons/faCircleInfo'
import { lazyPart } from 'kits/loaders/lazyPart'
import { readableInk, styled, T6 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { InfoIcon } from './InfoIcon'

const InfoSign = () => <InfoIcon icon={faCircleInfo} size={1.25} />
// The sign-in screen has no such icon and shouldn't wait for the tooltip's code.
const LabelInfo = lazyPart(() => import('./LabelInfo'), <InfoSign />, { isOptional: true })

const Row = styled('div')({ display: 'flex', alignItems: 'center' })
const Caption = styled('label')(({ theme }) => ({
  minWidth: 0,
  margin: '0 0.25rem',
  color: theme.color.neutral[600],
  overflowWrap: 'anywhere',
}))
const RequiredMark = styled('span')(({ theme }) => ({ color: readableInk(theme.color.primary, theme) }))

/** A caption's text, marked when its field has to be filled in. */
export const CaptionText = ({ children, required }: Pick<InputLabelProps, 'children' | 'required'>) => (
  <>
    {children}
    {required && <RequiredMark aria-hidden="true">*</RequiredMark>}
  </>
)

export interface InputLabelProps {
  children?: ReactNode
  required?: boolean
  /** Shown when the icon behind the caption is pointed at. */
  tooltipInfo?: ReactNode
  htmlFor?: string
}

export const InputLabel = ({ children, required, tooltipInfo, htmlFor }: InputLabelProps) => (
  <Row>
    <Caption htmlFor={htmlFor}>
      <T6>
        <CaptionText required={required}>{children}</CaptionText>
      </T6>
    </Caption>
    {tooltipInfo && <LabelInfo info={tooltipInfo} />}
  </Row>
)
