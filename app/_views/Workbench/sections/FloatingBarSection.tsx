/*
 * Tries the floating action bar and the floating buttons of a list, with controls for the state
 * they share through context. The switches put actions into the bar's context and turn it on or
 * off, and the indicator, mounted beside the section, stands under the same provider. The list has
 * a visibility context of its own, which its first button flips.
 */
import { faArrowRotateLeft } from '@fortawesome/free-solid-svg-icons/faArrowRotateLeft'
import { faFloppyDisk } from '@fortawesome/free-solid-svg-icons/faFloppyDisk'
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import {
  FloatingActionIndicator,
  FloatingActionIndicatorContextProvider,
  MakeFloatingActionWrapper,
  useFloatingActionIndicatorContext,
} from '~/_components/FloatingActionIndicator'
import {
  ScrollAdjustableTabHeaderVisibilityContextProvider,
  useVisibilityContext,
} from '~/_components/ScrollAdjustableTabHeader'
import { Section } from '../Section'

/**
 * The relative position makes this box the reference for absolutely positioned content inside it,
 * rather than some ancestor further up.
 */
const List = styled('div')(({ theme }) => ({
  position: 'relative',
  height: '10rem',
  borderRadius: 6,
  background: theme.color.neutral[100],
}))

/**
 * Must stand below the indicator's provider: the `!` merely quiets the type checker, and
 * destructuring a missing context would throw.
 */
function BarSwitches() {
  const [last, setLast] = useState('')
  const { setSettings, isActive, setIsActive, isSavable, setIsSavable } = useFloatingActionIndicatorContext()!
  // Fills the bar before it is activated, so it has its actions by the time it shows. The third
  // action names this section's own path in `hideOnPathnameMatch`, to try out an action that is
  // left out here.
  const edit = () => {
    setSettings({
      labelId: 'form_edited',
      actions: [
        {
          id: 'revertChanges',
          label: 'Revert',
          icon: faArrowRotateLeft,
          // The context keeps this callback beyond the current render. That does no harm, as a
          // state setter stays the same for the life of the component.
          onClick: () => setLast('Reverted'),
          extraButtonProps: { secondary: true },
        },
        { id: 'save', label: 'Save', icon: faFloppyDisk, onClick: () => setLast('Saved') },
        { id: 'elsewhere', label: 'On other pages', hideOnPathnameMatch: ['/workbench/floatingbar'] },
      ],
    })
    setIsActive(true)
  }
  return (
    <>
      <Button text="Edit" onClick={edit} />
      <Button text="Stop editing" secondary onClick={() => setIsActive(false)} disabled={!isActive} />
      <Button text={isSavable ? 'Forbid saving' : 'Allow saving'} secondary onClick={() => setIsSavable(!isSavable)} />
      <T6 as="output">{last}</T6>
    </>
  )
}

/**
 * Reads the visibility context, so like the switches it can't be rendered without its provider.
 */
function ListWithButtons() {
  const { visible, setVisible } = useVisibilityContext()!
  return (
    <List>
      <Button text={visible ? 'Hide back to top' : 'Show back to top'} tertiary onClick={() => setVisible(!visible)} />
      <MakeFloatingActionWrapper>
        <Button tertiary width="fit-content" text="Filter" />
        <Button width="fit-content" text="New post" rightIcon={faPlus} />
      </MakeFloatingActionWrapper>
    </List>
  )
}

/**
 * The outer provider spans both the section and the indicator; with the indicator outside it, the
 * settings made by the switches would not get there.
 */
export const FloatingBarSection = () => (
  <FloatingActionIndicatorContextProvider>
    <Section title="Floating actions">
      <BarSwitches />
      <ScrollAdjustableTabHeaderVisibilityContextProvider>
        <ListWithButtons />
      </ScrollAdjustableTabHeaderVisibilityContextProvider>
    </Section>
    <FloatingActionIndicator />
  </FloatingActionIndicatorContextProvider>
)
