/** Takes out the images whose address isn't wanted. */
export function dropImages(root: HTMLElement, isWanted: (address: string) => boolean) {
  for (const image of root.querySelectorAll('img')) if (!isWanted(image.getAttribute('src') ?? '')) image.remove()
}
