import { faInbox } from '@fortawesome/free-solid-svg-icons/faInbox'
import { Icon } from 'kits/icons/iconIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { Section } from './Section'

const Bar = styled('div')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  minHeight: '2.5rem',
  marginBottom: '0.5rem',
  borderRadius: '0.375rem',
  background: theme.color.neutral[50],
  color: theme.color.neutral[600],
}))

/** Says that a part of a dashboard is empty; `language` is the phrase's id. */
export const NoContent = ({ language }: { language: string }) => (
  <Section>
    <Bar>
      <Icon icon={faInbox} />
      <T6>
        <Translate id={language} />
      </T6>
    </Bar>
  </Section>
)
