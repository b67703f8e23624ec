/*
 * Lets an icon be designed: a glyph is picked first, then its colours, style and spin are set
 * beside a large preview. The changes gather in one state object. From it a copy with the gaps
 * filled is derived at each render, and this copy feeds both the preview and the result, so what
 * is handed over is what was seen.
 */
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Checkbox, ColorPicker, Select } from 'kits/form-controls/formControlsIndex'
import { IconImageSvgPreview, type SvgIconRecord } from 'kits/icons/iconIndex'
import { styled, type Theme, useTheme } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { FontAwesomePicker } from '~/_components/IconPicker/FontAwesomePicker'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { BodyHeading } from '~/_components/Modals/BodyHeading'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'

// The dialog would cut off the open list.
const Column = styled(BodyColumn)({
  '&:has([role=listbox])': { minHeight: '35rem' },
})
/** The preview stands at the right of the fields, or above them. */
const Design = styled('div')({
  display: 'flex',
  flexWrap: 'wrap-reverse',
  alignItems: 'flex-end',
  justifyContent: 'center',
  gap: '1rem 1.5rem',
})
/**
 * Grows from 14rem. Where that and the preview don't fit side by side the row wraps, and the
 * reversed wrapping puts the preview, though last in order, on top.
 */
const Fields = styled('div')({ display: 'flex', flex: '1 1 14rem', flexDirection: 'column', gap: '1rem' })

/**
 * The values are stored as the icon's type; dualTone is also what brings up the field for the
 * secondary colour.
 */
const options = [
  { value: 'regular', label: 'Regular' },
  { value: 'solid', label: 'Solid' },
  { value: 'light', label: 'Light' },
  { value: 'dualTone', label: 'Dual Tone' },
]

/**
 * Needs nothing of the theme but its colours. The name is null, which keeps the fields and the
 * Done button away until a glyph is picked.
 */
export const getDefaultSvgIcon = ({ color: { neutral } }: Pick<Theme, 'color'>) => ({
  name: null,
  color: neutral[50],
  secondaryColor: neutral[100],
  backgroundColor: neutral[600],
  spin: false,
  type: 'regular',
})

interface IconCreatorModalBodyProps extends ModalBodyProps {
  /** The icon to start from. */
  svgIcon?: SvgIconRecord | null
  /**
   * Called once on Done, with the filled icon. Leaving the dialog in another way doesn't call it
   * from here.
   */
  onSelect?: (svgIcon: SvgIconRecord) => void
}

/** Makes an icon out of a glyph, its colours and its style. */
export function IconCreatorModalBody({ svgIcon, onSelect, closeModal, titleId }: IconCreatorModalBodyProps) {
  const defaults = getDefaultSvgIcon(useTheme())
  // A stored icon is taken as it is and its gaps are filled below. The state takes its start from
  // the first render only, so a later change of svgIcon doesn't replace what is being edited.
  const [icon, setIcon] = useState<SvgIconRecord>(svgIcon ?? defaults)
  // Merges into the latest state, so two changes before a render are both kept, and so are fields
  // that this dialog doesn't know.
  const change = (changes: SvgIconRecord) => setIcon((before) => ({ ...before, ...changes }))
  // Empty strings count as missing, like null and undefined. An icon with the name faRss and the
  // colour #112233 keeps both, and gets its background and the type "regular" from the defaults.
  const colorAdjustedSvgIcon = {
    ...icon,
    color: icon.color || defaults.color,
    backgroundColor: icon.backgroundColor || defaults.backgroundColor,
    type: icon.type || defaults.type,
  }
  const { color, secondaryColor, backgroundColor, type } = colorAdjustedSvgIcon
  const style = useTranslate({ id: 'icon_style', defaultText: 'Style' })
  // The icon is handed over before the dialog closes, so if onSelect throws, closeModal isn't
  // reached.
  const finish = () => {
    onSelect?.(colorAdjustedSvgIcon)
    closeModal()
  }
  return (
    <Column>
      <BodyHeading as="h2" id={titleId}>
        <Translate id={svgIcon ? 'edit_icon' : 'design_icon'} />
      </BodyHeading>
      <FontAwesomePicker autoFocus={!svgIcon} onSelect={(name) => change({ name })} />
      {icon.name && (
        <>
          <Design>
            <Fields>
              <ColorPicker label="Icon color" value={color} onChange={({ hex }) => change({ color: `#${hex}` })} />
              {type === 'dualTone' && (
                <ColorPicker
                  label="Secondary color"
                  value={secondaryColor || defaults.secondaryColor}
                  onChange={({ hex }) => change({ secondaryColor: `#${hex}` })}
                />
              )}
              <ColorPicker
                label="Background color"
                value={backgroundColor}
                onChange={({ hex }) => change({ backgroundColor: `#${hex}` })}
              />
              <Checkbox
                label="Spin"
                inlineLabel
                checked={!!icon.spin}
                onChange={(_, isChecked) => change({ spin: isChecked })}
              />
              <Select
                aria-label={style}
                options={options}
                value={type}
                onChange={({ target }) => change({ type: String(target.value) })}
              />
            </Fields>
            <IconImageSvgPreview svgIcon={colorAdjustedSvgIcon} size={256} />
          </Design>
          <ModalButtons>
            <Button text="Done" width="fit-content" onClick={finish} />
          </ModalButtons>
        </>
      )}
    </Column>
  )
}
