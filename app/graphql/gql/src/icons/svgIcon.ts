/** The icon that an administrator has designed. No fragment: each server has a name of its own for the icon's type. */
export const SVG_ICON = `
  svgIcon {
    name
    color
    secondaryColor
    backgroundColor
    spin
    type
  }
`
