import { createContext, useContext, type ComponentType } from 'react';
import type { FieldProps } from '#/framework/form/FormField';

/** What a form tells its fields. */
export const FormContext = createContext<{ dataset?: string } | undefined>(undefined);

/** Binds a field to the data set of the form around it. */
export const inForm = <Props extends FieldProps>(Field: ComponentType<Props>) =>
  function FieldInForm(props: Props) {
    const form = useContext(FormContext);
    return <Field {...{ dataset: form?.dataset, isInForm: !!form }} {...props} />;
  };
