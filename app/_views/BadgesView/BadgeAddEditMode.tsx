/*
 * Draws the form in which a badge is written, whether new or already held. `BadgeAddEditMode` gets
 * one form from `useBadgeForm` and hands it to three groups of fields, which keep no state of
 * their own. Each group reads its part of the values with `useStore` and writes back through
 * `form.change`, whose callback returns the keys to change. Cancel and save work on that same
 * form, so they see what the groups have written.
 */
import { Checkbox, ColorPicker, Input, RadioGroup } from 'kits/form-controls/formControlsIndex'
import { useStore } from 'kits/react-tools/useStore'
import { styled } from 'kits/settings-theme/themeIndex'
import { CustomEditor } from '~/_components/FormElements/RichTextEditor/customEditorIndex'
import { IconPickerWithUpload } from '~/_components/IconPicker/iconPickerIndex'
import { ProfileAttributeDropdown } from '~/_components/ProfileAttributeDropdown/ProfileAttributeDropdown'
import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import { CancelButton, FormEnd, SaveButton } from '~/_components/RecordForm/FormEnd'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import { Translate } from '~/_translate/Translate'
import type { Badge, BadgeValues } from './badgeValues'
import { useBadgeForm } from './useBadgeForm'

const Fields = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  maxWidth: '28rem',
  marginBottom: '1rem',
})

const options = [
  { label: <Translate id="manual" />, value: 'manual' },
  { label: <Translate id="user_attributes" />, value: 'user_attribute' },
]
/**
 * For the description's editor: no pictures, but emoji. It stands outside the component, so that
 * each render passes the same object.
 */
const textOnly = { imageEnabled: false, emojiEnabled: true }

type FieldProps = { form: RecordForm<BadgeValues> }

function LookAndName({ form }: FieldProps) {
  // The two icon fields are read and written as a pair, since a picked picture and a designed icon
  // replace one another. When the picker gives no `svgIcon`, null is written rather than
  // undefined, as `BadgeValues` wants it.
  const { iconUrl, svgIcon, name } = useStore(form, ({ values: { iconUrl, svgIcon, name } }) => ({
    iconUrl,
    svgIcon,
    name,
  }))
  return (
    <>
      <IconPickerWithUpload
        iconUrl={iconUrl}
        svgIcon={svgIcon}
        onChange={(iconUrl, svgIcon) => form.change(() => ({ iconUrl, svgIcon: svgIcon ?? null }))}
      />
      <Input
        name="name"
        label={<Translate id="name" />}
        value={name}
        onChange={({ target }) => form.change(() => ({ name: target.value }))}
      />
    </>
  )
}

function Description({ form }: FieldProps) {
  const description = useStore(form, ({ values }) => values.description)
  return (
    <CustomEditor
      label={<Translate id="description" />}
      placeholder=""
      pluginConfig={textOnly}
      value={description}
      onChange={(description) => form.change(() => ({ description }))}
    />
  )
}

/** Who holds the badge, and how that shows. */
function Holders({ form }: FieldProps) {
  const { associationType, meta } = useStore(form, ({ values: { associationType, meta } }) => ({
    associationType,
    meta,
  }))
  // These defaults are for the fields alone and aren't written to `meta`: a badge whose fields
  // here are left untouched keeps `{}`. The colour has no default, so the picker may get
  // undefined.
  const { attributeName = '', attributeValue = '', profileHighlight = false, profileHighlightColor } = meta
  // Merges one change into the `meta` of the moment. With `{ attributeName: 'office' }` there,
  // `setMeta({ attributeValue: 'Pier 4' })` leaves both keys. Because nothing is taken out, an
  // attribute outlives a switch to `manual` and a colour outlives an unticked highlight, though
  // their fields are hidden.
  const setMeta = (change: BadgeValues['meta']) => form.change(({ meta }) => ({ meta: { ...meta, ...change } }))
  return (
    <>
      <RadioGroup
        name="associationType"
        options={options}
        value={associationType}
        onChange={(_, associationType) => form.change(() => ({ associationType }))}
      />
      {associationType === 'user_attribute' && (
        <>
          <ProfileAttributeDropdown
            name="attributeName"
            value={attributeName}
            onChange={({ target }) => setMeta({ attributeName: target.value })}
          />
          <Input
            name="attributeValue"
            label={<Translate id="user_attribute_value" />}
            value={attributeValue}
            onChange={({ target }) => setMeta({ attributeValue: target.value })}
          />
        </>
      )}
      <Checkbox
        inlineLabel
        label={<Translate id="optional_highlight_label" />}
        checked={profileHighlight}
        onChange={(_, profileHighlight) => setMeta({ profileHighlight })}
      />
      {profileHighlight && (
        <ColorPicker
          label={<Translate id="optional_highlight_color_label" />}
          value={profileHighlightColor}
          onChange={({ hex }) => setMeta({ profileHighlightColor: `#${hex}` })}
        />
      )}
    </>
  )
}

/**
 * Adding has to be asked for with `mode: 'add'` and takes no badge. Without a mode it is editing,
 * and the badge's own fields have to be among the props.
 */
type BadgeAddEditModeProps = { onCancel: () => void } & (({ mode?: 'edit' } & Badge) | { mode: 'add' })

/** Makes a badge, or changes one. It is left by `onCancel`, saved or not. */
export function BadgeAddEditMode(props: BadgeAddEditModeProps) {
  const { onCancel } = props
  // When editing, the props themselves serve as the badge. `onCancel` and `mode` come along, but
  // `toBadgeValues` picks its fields by name and leaves them out.
  const form = useBadgeForm(props.mode === 'add' ? undefined : props)
  return (
    <>
      <RecordFields form={form}>
        <Fields>
          <LookAndName form={form} />
          <Description form={form} />
          <Holders form={form} />
        </Fields>
      </RecordFields>
      <FormEnd form={form}>
        <CancelButton form={form} onClick={onCancel} />
        <SaveButton form={form} onSaved={onCancel} />
      </FormEnd>
    </>
  )
}
