import { faInbox } from '@fortawesome/free-solid-svg-icons/faInbox'
import { Translate } from '~/_translate/Translate'
import { InformationBar } from './InformationBar'
import { Section } from './Section'

/** Says that a part of a dashboard is empty; `language` is the phrase's id. */
export const NoContent = ({ language }: { language: string }) => (
  <Section>
    <InformationBar icon={faInbox}>
      <Translate id={language} />
    </InformationBar>
  </Section>
)
