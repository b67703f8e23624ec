/*
 * Chooses the neutral shades, either as a named palette or one by one. The form holds only the
 * shades, not the name, so the name in the list is found by comparing them. That custom shades
 * were asked for is kept beside the form, tied to the form's current round, because the shades
 * alone can't tell it.
 */
import { FieldGroup, Select } from 'kits/form-controls/formControlsIndex'
import { useStore } from 'kits/react-tools/useStore'
import { Column, type NeutralPalette, neutralShades, styled, T7 } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { useBrandingEdit, useBrandingPageContext, useBrandingValue } from '../BrandingPageContext'
import { getHueNeutralPalette, getSelectedColorFromNeutralPalette, OPTIONS } from './neutralPalettes'
import { ShadePickers } from './ShadePickers'

const Bar = styled('div')({
  display: 'flex',
  alignItems: 'center',
  height: '2rem',
  padding: '0 0.25rem',
  border: '1px solid',
})
/** Readable on every shade: those in the middle are too close to both inks. */
const ShadeLabel = styled(T7)({ padding: '0 0.25rem', borderRadius: 4 })

const PaletteBars = ({ palette }: { palette: NeutralPalette }) => (
  <div>
    {neutralShades.map((shade, at) => {
      // The first half of the bars is labelled with 600 on 50 and the rest with 50 on 600. With an
      // odd number of shades the middle one belongs to the first half.
      const [color, background] =
        at < neutralShades.length / 2 ? [palette[600], palette[50]] : [palette[50], palette[600]]
      return (
        <Bar key={shade} style={{ background: palette[shade], borderColor: palette[600] }}>
          <ShadeLabel style={{ color, background }}>{shade}</ShadeLabel>
        </Bar>
      )
    })}
  </div>
)

/** The greys of the whole client: a palette by its name, or each shade by itself. */
export function NeutralColorsSelectors() {
  const edit = useBrandingEdit()
  const form = useBrandingPageContext()
  const palette = useBrandingValue('customNeutralPalette')
  const round = useStore(form, (state) => state.round)
  const customRound = useStore(edit, (state) => state.customRound)
  // The mark for custom holds only in the round it was set in. In another round the name is found
  // from the shades again, so a form reset to the brown ones shows "brown".
  const choice = customRound === round ? 'custom' : getSelectedColorFromNeutralPalette(palette)
  const choose = (name: string) => {
    // A named palette clears the mark, or the pickers would stay in place of the bars.
    edit.set({ customRound: name === 'custom' ? round : undefined })
    // "custom" is passed on as well and gives the default shades, from which the picking starts.
    form.change(() => ({ customNeutralPalette: getHueNeutralPalette(name) }))
  }
  const pick = (shade: keyof NeutralPalette, color: string) => {
    edit.set({ customRound: round }) // the pickers stay, though the shades may now be those of a named palette
    // Built from the values the form has at that moment, so the shades picked before are kept.
    form.change(({ customNeutralPalette }) => ({ customNeutralPalette: { ...customNeutralPalette, [shade]: color } }))
  }
  return (
    <FieldGroup>
      <Column>
        <Select
          label={<Translate id="select_palette" />}
          options={OPTIONS}
          value={choice}
          onChange={({ target }) => choose(String(target.value))}
        />
        {choice === 'custom' ? <ShadePickers palette={palette} onPick={pick} /> : <PaletteBars palette={palette} />}
      </Column>
    </FieldGroup>
  )
}
