export interface ColorDescription {
  rgb: { red: number; green: number; blue: number; alpha: number }
  /** The text colour that reads on this colour. */
  contrast: '#333333' | '#ffffff'
  hexString: string
}

const twoDigits = (value: number) => Math.round(value).toString(16).padStart(2, '0')

/**
 * Six lower-case hexadecimal digits, and two more when an alpha is given.
 * Takes a text such as "rgba(255, 0, 0, 50%)" or the numbers themselves.
 */
export function rgbToHex(text: string): string
export function rgbToHex(red: number, green: number, blue: number, alpha?: number): string
export function rgbToHex(input: string | number, ...rest: (number | undefined)[]): string {
  const isText = typeof input === 'string'
  const numbers = isText
    ? (input.match(/(?<![\w.])(?:\d{0,3}\.\d+|\d{1,3})(?![\w.])/g) ?? []).map(Number)
    : [input, ...rest]
  const [red, green, blue, alpha] = numbers
  const isPart = (value?: number): value is number => value !== undefined && value >= 0 && value <= 255
  if (!isPart(red) || !isPart(green) || !isPart(blue)) throw new Error(`Not a colour: ${input}`)

  const digits = [red, green, blue].map(twoDigits).join('')
  if (alpha === undefined) return digits
  const share = isText && input.includes('%') ? alpha / 100 : alpha
  if (!(share >= 0 && share <= 1)) throw new Error(`Not an alpha: ${alpha}`)
  return digits + twoDigits(255 * share)
}

/** Reads "#" with six digits and the rgb() forms; raises an error for anything else. */
export function describeColor(color: string): ColorDescription {
  const digits = /^#[0-9a-f]{6}$/i.test(color) ? color.slice(1) : rgbToHex(color)
  const [red = 0, green = 0, blue = 0, alpha = 255] = (digits.match(/../g) ?? []).map((pair) =>
    Number.parseInt(pair, 16),
  )
  const brightness = Math.round((299 * red + 587 * green + 114 * blue) / 1000)
  return {
    rgb: { red, green, blue, alpha: Math.round((alpha / 255) * 100) / 100 },
    contrast: brightness > 125 ? '#333333' : '#ffffff',
    hexString: `#${rgbToHex(red, green, blue)}`,
  }
}
