import { T6 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { ToggleContentView } from '~/_components/Toggles/ToggleContentView'
import { Section } from '../Section'

export function TogglesSection() {
  const [clicked, setClicked] = useState('')
  return (
    <Section title="Toggles">
      <ToggleContentView
        toggles={[
          { id: 'rooms', label: 'Rooms', badgeText: '2', onClick: setClicked, component: <T6>The rooms</T6> },
          { id: 'groups', label: 'Groups', badgeText: '14', onClick: setClicked, component: <T6>The groups</T6> },
          { id: 'empty', label: 'Without content' },
        ]}
      />
      <T6 as="output">{clicked}</T6>
    </Section>
  )
}
