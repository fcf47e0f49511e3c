import { memo } from 'react';
import type { RegisterEntry } from '~/shared/registers/model';
import styles from './RegisterDiagram.module.css';

type ShownRegister = Pick<RegisterEntry, 'name' | 'description' | 'reset' | 'image'>;

/** What one register is for, and the picture of its bits and its reset value, which is a file beside the page. */
export const RegisterDiagram = memo(({ register }: { register?: ShownRegister }) => {
  if (!register) return <p className={styles.hint}>Select a register to view its details.</p>;
  const { name, description, reset, image } = register;
  return (
    <figure className={styles.diagram}>
      <figcaption>
        {name} - {description}
      </figcaption>
      {image && <Picture key={image} path={image} reset={reset} />}
    </figure>
  );
});

function Picture({ path, reset }: { path: string; reset: string }) {
  return (
    <img
      className={styles.picture}
      src={`families/${path}`}
      alt={`Bit breakdown, reset value ${reset}`}
      onError={({ currentTarget }) => {
        currentTarget.hidden = true; // there is none
      }}
    />
  );
}
