import {useState} from 'react';
import {useFormContext, type FieldValues, type Path} from 'react-hook-form';
import {getFailureReason} from '../data/failureReasons';
import {toFieldError} from './toFieldError';

/** Sends a form to the sign-in service, and shows its errors at `field`. */
export function useSubmitForm<Values extends FieldValues>(field: Path<Values>) {
  const [status, setStatus] = useState<'open' | 'sending' | 'sent'>('open');
  const {setError, clearErrors} = useFormContext<Values>();
  const send = async (request: () => Promise<unknown>) => {
    setStatus('sending');
    clearErrors(field);
    try {
      await request();
      setStatus('sent');
    } catch (failure) {
      setError(field, toFieldError(getFailureReason(failure)));
      setStatus('open');
    }
  };
  return {status, send};
}
