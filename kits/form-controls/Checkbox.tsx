/*
 * Puts a caption and either a check mark or a switch into one coloured box. The box is the
 * positioned container at whose right end the check mark places itself, and the caption fills what
 * is left. The box's look is derived from a few flags, which are kept off the DOM; the other props
 * go on to the control. The wrapper at the end turns it into a form field.
 */
import { readableInk, styled, T6 } from 'kits/settings-theme/themeIndex'
import { CheckControl, type CheckControlProps } from './CheckControl'
import { Switch } from './Switch'
import { type WrappedFieldProps, withInputWrapper } from './withInputWrapper'

/** The look of a `Checkbox`. */
export const CheckboxVariant = { check: 'check', switch: 'switch' } as const
/**
 * Shares its name with the object above, so callers can write either CheckboxVariant.switch or
 * plain 'switch'.
 */
export type CheckboxVariant = keyof typeof CheckboxVariant

interface BoxProps {
  secondary?: boolean
  tertiary?: boolean
  noBorder?: boolean
  fullWidth?: boolean
  isGrey?: boolean
}
/**
 * Flags for styling alone, which a div has no attributes for. A new one in BoxProps has to be
 * added here too, or it reaches the DOM.
 */
const own = new Set<PropertyKey>(['secondary', 'tertiary', 'noBorder', 'fullWidth', 'isGrey'])

const Box = styled('div', { shouldForwardProp: (name) => !own.has(name) })<BoxProps>(
  ({ theme, theme: { color }, secondary, tertiary, noBorder, fullWidth, isGrey }) => {
    // With both flags set, secondary wins over tertiary.
    const background = secondary ? color.primary : tertiary ? color.white : color.neutral[50]
    // On a coloured or white box the border takes the background's colour: it can't be seen but
    // still takes up its 2px, so such a box is as large as a plain one. Only noBorder gives up
    // that space.
    const border = secondary || tertiary ? background : color.neutral[200]
    const text = secondary ? color.primaryText : color.neutral[600]
    return {
      position: 'relative',
      display: 'flex',
      boxSizing: 'border-box',
      width: fullWidth ? '100%' : 'fit-content',
      minHeight: '2.5rem',
      paddingRight: '2.5rem',
      border: noBorder ? 0 : `2px solid ${border}`,
      borderRadius: 6,
      backgroundColor: background,
      color: isGrey ? color.neutral[400] : text,
      '&:focus-within': { outline: '2px solid', outlineColor: readableInk(color.primary, theme), outlineOffset: 6 },
      '&&& .Mui-focusVisible ~ span, &&& .Mui-focusVisible svg': { outline: 'none' },
      // the switch has the colour of this box
      ...(secondary && { '.MuiSwitch-track': { boxShadow: `0 0 0 1px ${color.primaryText}` } }),
    }
  },
)
/**
 * The label grows over the free width, so a press beside the words also reaches the control. A
 * minWidth of 0 lets long captions shrink and wrap instead of widening the box.
 */
const Caption = styled('label')({
  flexGrow: 1,
  display: 'flex',
  alignItems: 'center',
  minWidth: 0,
  padding: '0.375rem 0 0.375rem 0.5rem',
  overflowWrap: 'anywhere',
  userSelect: 'none',
  '& > *': { minWidth: 0 },
})

interface CheckboxFieldProps
  extends Omit<BoxProps, 'isGrey'>,
    Omit<CheckControlProps, keyof BoxProps | keyof WrappedFieldProps>,
    WrappedFieldProps {
  variant?: CheckboxVariant
  /** Can't be changed, but isn't greyed. */
  locked?: boolean
  /** With a lock in place of the switch: the lock's colour says that it is off. */
  lockedAndDeselected?: boolean
}

function CheckboxField({
  label,
  variant,
  className,
  secondary,
  tertiary,
  noBorder,
  fullWidth,
  disabled,
  locked,
  lockedAndDeselected,
  onError: _,
  ...control
}: CheckboxFieldProps) {
  const classNames = ['form-control-root', className, secondary && 'secondary', tertiary && 'tertiary']
  // Both keep the control from being changed, but only disabled greys the caption: with locked
  // alone, isFixed is true while isGrey stays unset.
  const isFixed = locked || disabled
  return (
    <Box
      {...{ secondary, tertiary, noBorder, fullWidth }}
      isGrey={disabled}
      className={classNames.filter(Boolean).join(' ')}
    >
      {label && (
        <Caption htmlFor={control.id}>
          <T6>{label}</T6>
        </Caption>
      )}
      {variant === 'switch' ? (
        <Switch {...control} disabled={isFixed} locked={locked} lockedAndDeselected={lockedAndDeselected} />
      ) : (
        <CheckControl {...control} disabled={isFixed} secondary={secondary} />
      )}
    </Box>
  )
}

/** A captioned box that holds a check mark or a switch; with `inlineLabel` the caption stands inside. */
export const Checkbox = withInputWrapper(CheckboxField)
