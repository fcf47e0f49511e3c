import type { ReactNode } from 'react';
import type { AnalyzerType, FunctionId, PersonalityModule } from '~/shared/enums';
import { getToastieFunctionIdName } from '~/shared/names';
import styles from './notices.module.css';

export interface ToastieMessageProps {
  id: FunctionId;
  analyzerType: AnalyzerType;
  pm: PersonalityModule;
  message: string;
  /** A small button, for example. */
  content?: ReactNode;
}

/** The body of a notice: which function it is about, and what happened. */
export function ToastieMessage({ id, analyzerType, pm, message, content }: ToastieMessageProps) {
  const name = getToastieFunctionIdName(id, analyzerType, pm);
  return (
    <div className={styles.body}>
      <b> {name === 'Unknown' ? '' : name} </b>
      {/* Other programs report too, and one report without a text would take all notices down. */}
      <p>{typeof message === 'string' ? message : 'No reason was given.'}</p>
      {content}
    </div>
  );
}
