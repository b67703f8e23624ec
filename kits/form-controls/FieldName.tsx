import { type ComponentType, createContext } from 'react'

/** Names the fields within that have no caption: nobody sees it, but screen readers tell it. */
export const FieldName = createContext<string | undefined>(undefined)

/** For elements whose caption may be empty. */
export const withFieldName = <Props extends { name: string }>(Field: ComponentType<Props>) =>
  function NamedField(props: Props) {
    return (
      <FieldName value={props.name}>
        <Field {...props} />
      </FieldName>
    )
  }
