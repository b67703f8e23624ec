import { useState } from 'react'
import { HorizontalLine } from '~/_components/FormElements/HorizontalLine'
import { InformationLabel } from '~/_components/FormElements/InformationLabel'
import { Progress } from '~/_components/FormElements/Progress'
import { ImagePreloader } from '~/_components/ImagePreloader/ImagePreloader'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { PreFormattedWithCopy } from '~/_components/PreFormattedWithCopy/PreFormattedWithCopy'
import { PrettiedJsonContainer } from '~/_components/PrettiedJsonContainer/PrettiedJsonContainer'
import { ProgressBar } from '~/_components/ProgressBar/ProgressBar'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { Section } from '../Section'

const command = 'ferry-sync --host harbour.nordlicht.example --port 3306 --user bridge --every 15m'

export function WidgetsSection() {
  const { data: me } = useUser()
  const [isFetched, setFetched] = useState(false)
  return (
    <Section title="Small widgets">
      <InformationLabel text="Explained by a click" modalProps={{ title: 'About this', paragraphs: ['One', 'Two'] }} />
      <InformationLabel text="Only a label" />
      <Progress value={40} />
      <Progress variant="indeterminate" />
      <Progress value={40} error />
      <ProgressBar completed={1} total={3} labelId="complete_courses_desc" />
      <ProgressBar completed={5} total={4} label="More than all" />
      <HorizontalLine />
      <PreFormattedWithCopy label="Command" text={command} />
      <PreFormattedWithCopy label="Password" text="s3a gull" isPassword />
      <ImagePreloader
        src={isFetched && me?.avatarSrc ? me.avatarSrc : '/never-comes.png'}
        alt="A member's picture"
        height={250}
        halfDimensions
        onClick={() => setFetched(true)}
      />
      <NoItemsInList />
      <HorizontalLine styles={{ margin: '0.5rem 0' }} />
      <PrettiedJsonContainer value={{ ship: { name: 'Nordlicht', decks: 4 } }} />
      <PrettiedJsonContainer value={'{\\"twice\\\\\\": 1}'} inheritTextColor={false} />
    </Section>
  )
}
