/*
 * Lists a colour picker for each neutral shade beneath a warning about editing them. It keeps no
 * state: the palette comes from the parent, and a picked colour goes back to it together with its
 * shade.
 */
import { InputLabel } from 'kits/form-controls/formControlsIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { type NeutralPalette, neutralShades, styled } from 'kits/settings-theme/themeIndex'
import { useId } from 'react'
import { Translate } from '~/_translate/Translate'
import { CustomColorPicker } from './CustomColorPicker'

const Row = styled('div')({ display: 'grid', gridTemplateColumns: '5rem 1fr', alignItems: 'center' })

const ShadeInfo = ({ shade }: { shade: number }) => (
  <>
    <b>{shade} adjusts</b>
    <br />
    <Translate id={`neutral_${shade}`} />
  </>
)

interface ShadePickersProps {
  palette: NeutralPalette
  /**
   * Gets one shade at a time, so the parent has to merge it into the rest of the palette.
   */
  onPick: (shade: keyof NeutralPalette, color: string) => void
}

export function ShadePickers({ palette, onPick }: ShadePickersProps) {
  // The generated prefix plus the shade, such as 300, ties each label to its picker and keeps the
  // ids apart from others on the page.
  const id = useId()
  return (
    <>
      <ErrorMessageBox>
        <Translate id="neutrals_editing_warning" />
      </ErrorMessageBox>
      {neutralShades.map((shade) => (
        <Row key={shade}>
          <InputLabel htmlFor={id + shade} tooltipInfo={<ShadeInfo shade={shade} />}>
            {shade}...
          </InputLabel>
          <CustomColorPicker
            id={id + shade}
            aria-label={`${shade}`}
            value={palette[shade]}
            onChange={(color) => onPick(shade, color)}
          />
        </Row>
      ))}
    </>
  )
}
