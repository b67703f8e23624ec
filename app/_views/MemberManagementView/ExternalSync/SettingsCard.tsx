import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Icon } from 'kits/icons/iconIndex'
import { Loader } from 'kits/loaders/loaderIndex'
import { styled, T3, T6 } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useId } from 'react'
import { Card } from '~/_components/FormElements/Card'

const Head = styled('div')({ display: 'flex', justifyContent: 'space-between', gap: '0.5rem' })
const List = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem' })

interface SettingsCardProps<Setting> {
  title: string
  about: string
  whenEmpty: string
  /** Names the button that makes another one. */
  addLabel: string
  /** Only the platform's own people have it. */
  onAdd?: () => void
  /** Missing until they have come. */
  settings?: Setting[]
  /** Draws one of them; deleted ones have no row. */
  children: (setting: Setting) => ReactNode
}

export function SettingsCard<Setting>({
  title,
  about,
  whenEmpty,
  addLabel,
  onAdd,
  settings,
  children,
}: SettingsCardProps<Setting>) {
  const titleId = useId()
  return (
    <Card role="group" aria-labelledby={titleId}>
      <Head>
        <div>
          <T3 as="h2" id={titleId}>
            {title}
          </T3>
          <T6 as="p">{about}</T6>
        </div>
        {onAdd && <Icon icon={faPlus} label={addLabel} onClick={onAdd} />}
      </Head>
      {/* the focus stays here when a row goes */}
      <List tabIndex={-1}>
        {!settings && <Loader size={60} isRelative />}
        {settings?.length === 0 ? <T6 as="p">{whenEmpty}</T6> : settings?.map((setting) => children(setting))}
      </List>
    </Card>
  )
}
