import { memo } from 'react';
import type { RegisterEntry } from '~/shared/registers/model';
import styles from './RegisterDiagram.module.css';

type ShownRegister = Pick<RegisterEntry, 'name' | 'description' | 'image'>;

/** What one register is for, and the picture of its bits and its reset value, which is a file beside the page. */
export const RegisterDiagram = memo(({ register }: { register?: ShownRegister }) => {
  if (!register) return <p className={styles.hint}>Select a register to view its details.</p>;
  const { name, description, image } = register;
  return (
    <figure className={styles.diagram}>
      <figcaption>
        {name} - {description}
      </figcaption>
      {image && <Picture key={image} path={image} name={name} />}
    </figure>
  );
});

function Picture({ path, name }: { path: string; name: string }) {
  return (
    <img
      className={styles.picture}
      src={`families/${path}`}
      alt={`Bits and reset value of ${name}`}
      draggable={false}
      onError={({ currentTarget }) => {
        currentTarget.hidden = true; // there is none
      }}
    />
  );
}
