/*
 * Edits the display name, the icon and the screen type of a mini app. The stored details become
 * form values through toValues, the inputs change the form, and save sends the values along with
 * the ids of account and app. The icon is either an address or a file: setting one clears the
 * other. Which icon input is shown, and the picture used for the preview, are local state outside
 * the form.
 */
import { ClearableInput, Select } from 'kits/form-controls/formControlsIndex'
import { useStore } from 'kits/react-tools/useStore'
import { styled } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { HorizontalLine } from '~/_components/FormElements/HorizontalLine'
import { SelectPicture } from '~/_components/IconCoverComponent/SelectPicture'
import { Translate } from '~/_translate/Translate'
import { ScreenType, useUpdateDisplayDetails } from '~/graphql/hooks/miniApps/mutations/useUpdateDisplayDetails'
import type { MiniApp } from '~/graphql/hooks/miniApps/query/useMiniApps'
import { enumeration } from '~/types/enumeration'
import type { MiniAppDialogProps } from './MiniAppDialogProps'
import { MiniAppForm } from './MiniAppForm'
import { useMiniAppForm } from './useMiniAppForm'

/**
 * The input beside the preview takes the remaining width; minWidth 0 lets it shrink below the
 * width of its content instead of overflowing the row.
 */
const Icon = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: '1rem',
  '& > :last-child': { flex: 1, minWidth: 0 },
})
/**
 * The frame keeps its size whatever the picture's proportions: cover fills the square and crops
 * what is left over.
 */
const Preview = styled('div')(({ theme }) => ({
  flex: 'none',
  width: '5rem',
  height: '5rem',
  overflow: 'hidden',
  border: `1px solid ${theme.color.neutral[200]}`,
  borderRadius: 6,
  '& > img': { width: '100%', height: '100%', objectFit: 'cover' },
}))

/** How the icon is given: as a picture from the device, or by its address. */
const IconSetTypes = enumeration('upload', 'link')
type IconSetTypes = keyof typeof IconSetTypes
const iconOptions = [
  { label: <Translate id="upload_image" />, value: IconSetTypes.upload },
  { label: <Translate id="set_icon_url" />, value: IconSetTypes.link },
]
/**
 * The value of each screen type is also the id of its phrase, so a type added here needs a phrase
 * of the same name.
 */
const miniAppViewOptions = [ScreenType.wide, ScreenType.modal, ScreenType.external].map((value) => ({
  label: <Translate id={value} />,
  value,
}))

/**
 * Apart from the ids, these are the variables of the mutation: save spreads them as they are, so a
 * field added here is sent too.
 */
interface DisplayValues {
  name: string
  iconUrl: string
  /** In place of the address. */
  iconFile?: File
  screenType: string
}
/**
 * Only the first entry of pluginDetails is read. Without a title the app's own name is used, but a
 * title stored as an empty string stays empty, since ?? replaces only null and undefined. With no
 * entry at all, an app named "Crew" starts as "Crew", no icon and the wide screen type.
 */
const toValues = ({ name, pluginDetails }: MiniApp): DisplayValues => {
  const { title, iconUrl, screenType } = pluginDetails?.[0]?.custom_config_code ?? {}
  return { name: title ?? name ?? '', iconUrl: iconUrl ?? '', screenType: screenType ?? ScreenType.wide }
}

/** How members see a mini app: its name and icon, and where it opens. */
export default function MiniappDisplayDetailsBody(props: MiniAppDialogProps) {
  const { accountId, app } = props
  const { updateDisplayDetails } = useUpdateDisplayDetails()
  const form = useMiniAppForm(props, {
    name: 'details',
    toValues,
    rules: { together: [['iconUrl', 'iconFile']] },
    // A rejected mutation throws past the return, so true is given only after the update has
    // resolved.
    async save(values) {
      await updateDisplayDetails({ accountId, miniappId: app.id, ...values })
      return true
    },
  })
  const { name, iconUrl, screenType, iconFile } = useStore(form, ({ values }) => values)
  // Switching the type changes no form value. An icon picked as a file stays chosen, and stays in
  // the preview, until an address is typed.
  const [iconType, setIconType] = useState<IconSetTypes>(IconSetTypes.upload)
  // The address that SelectPicture hands over with the file. It serves the preview alone and is
  // not sent.
  const [picture, setPicture] = useState('')
  // Going by iconFile and not by picture matters: once an address is typed, iconFile is undefined
  // and the earlier picture, still in state, must no longer show.
  const preview = iconFile ? picture : iconUrl
  return (
    <MiniAppForm {...props} form={form} isComplete={({ name }) => !!name}>
      <ClearableInput
        autoFocus
        padded={false}
        label={<Translate id="name" />}
        value={name}
        onInputChange={(name) => form.change(() => ({ name }))}
      />
      <Select
        label={<Translate id="mminiapp_icon_type" />}
        options={iconOptions}
        value={iconType}
        onChange={({ target }) => setIconType(target.value as IconSetTypes)}
      />
      <HorizontalLine styles={{ margin: 0 }} />
      <Icon>
        <Preview>{preview && <img src={preview} alt="" />}</Preview>
        {iconType === IconSetTypes.upload ? (
          <SelectPicture
            textId="upload_image"
            onPick={(address, iconFile) => {
              // The address is set along with the file, because the preview switches to picture as
              // soon as iconFile is in the form.
              setPicture(address)
              form.change(() => ({ iconFile, iconUrl: '' }))
            }}
          />
        ) : (
          <ClearableInput
            padded={false}
            label={<Translate id="icon_url" />}
            value={iconUrl}
            onInputChange={(iconUrl) => form.change(() => ({ iconUrl, iconFile: undefined }))}
          />
        )}
      </Icon>
      <HorizontalLine styles={{ margin: 0 }} />
      <Select
        label={<Translate id="open_miniapp_in" />}
        options={miniAppViewOptions}
        value={screenType}
        onChange={({ target }) => form.change(() => ({ screenType: String(target.value) }))}
      />
    </MiniAppForm>
  )
}
