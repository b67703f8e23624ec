type Child = Node | string | false | undefined

/** An element with properties and children. */
export function make<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  properties: Partial<HTMLElementTagNameMap[Tag]> = {},
  ...children: Child[]
) {
  const element = document.createElement(tag)
  Object.assign(element, properties)
  element.append(...children.filter((child) => child !== false && child !== undefined))
  return element
}

export const makeButton = (label: string, onclick: () => void, className = '') =>
  make('button', { type: 'button', className, onclick }, label)

export const makeField = (label: string, input: HTMLInputElement) => make('label', { className: 'field' }, label, input)

/** A form in a popup of the toolbar. */
export function makeForm(label: string, submit: () => void, ...children: Child[]) {
  const form = make('form', { className: 'panel', noValidate: true }, ...children)
  form.setAttribute('aria-label', label)
  form.addEventListener('submit', (event) => {
    event.preventDefault()
    event.stopPropagation() // the editor may stand in a form of its own
    submit()
  })
  return form
}
