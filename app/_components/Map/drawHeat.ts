export interface Spot {
  x: number
  y: number
  weight: number
}
export interface HeatLook {
  /** From the lowest density to the highest. */
  gradient: string[]
  /** In px. */
  radius: number
  opacity: number
  /** The density that has the last colour. */
  maxIntensity: number
}

/** The colours of all 256 densities, as the pixels of a line. */
function createPalette(gradient: string[]) {
  const line = new OffscreenCanvas(256, 1).getContext('2d')!
  const stops = line.createLinearGradient(0, 0, 256, 0)
  for (const [place, colour] of gradient.entries()) stops.addColorStop(place / (gradient.length - 1), colour)
  line.fillStyle = stops
  line.fillRect(0, 0, 256, 1)
  return line.getImageData(0, 0, 256, 1).data
}

/** Each spot adds to the density around it, which then chooses the colour. */
export function drawHeat(
  canvas: HTMLCanvasElement,
  spots: Spot[],
  { gradient, radius, opacity, maxIntensity }: HeatLook,
) {
  if (!canvas.width || !canvas.height) return // hidden
  const context = canvas.getContext('2d', { willReadFrequently: true })!
  context.clearRect(0, 0, canvas.width, canvas.height)
  for (const { x, y, weight } of spots) {
    const glow = context.createRadialGradient(x, y, 0, x, y, radius)
    glow.addColorStop(0, `rgb(0 0 0 / ${Math.min(1, weight / (maxIntensity || 1))})`)
    glow.addColorStop(1, 'rgb(0 0 0 / 0)')
    context.fillStyle = glow
    context.fillRect(x - radius, y - radius, 2 * radius, 2 * radius)
  }
  const palette = createPalette(gradient)
  const image = context.getImageData(0, 0, canvas.width, canvas.height)
  const pixels = image.data
  for (let at = 0; at < pixels.length; at += 4) {
    const density = 4 * pixels[at + 3]!
    pixels.set(palette.subarray(density, density + 4), at)
    pixels[at + 3]! *= opacity
  }
  context.putImageData(image, 0, 0)
}
