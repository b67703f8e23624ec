import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { Translate } from '~/_translate/Translate'

const Line = styled('div')(({ theme }) => ({
  color: theme.color.neutral[600],
  overflowWrap: 'anywhere',
  '.icon': { display: 'inline-flex', verticalAlign: 'middle' },
}))

interface DetailProps {
  /** A phrase. */
  label: string
  value: ReactNode
}

/** One fact about a mini app, in a line. */
export const Detail = ({ label, value }: DetailProps) => (
  <Line>
    <Translate id={label} />: <strong>{value}</strong>
  </Line>
)
