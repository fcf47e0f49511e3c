import type { BackendProcessInfo } from '~/shared/host-channels';

export interface ProcessRow {
  process: string;
  description: string;
  id: number;
}

const DESCRIPTIONS: Partial<Record<string, { service: string; worker: string }>> = {
  Analyzer: { service: 'HW communication and control via SDK', worker: 'Worker process for SDK' },
  API: { service: 'RESTful API manager', worker: 'Worker process for RESTful API' },
  Database: { service: 'Event logging persistence', worker: 'Worker process for database' },
};

/** Each service is followed by its workers. */
export function getProcessRows({ mainProcessId, processes, workerPIDs }: BackendProcessInfo): ProcessRow[] {
  const services = processes.flatMap(({ name, pid }) => {
    const { service, worker } = DESCRIPTIONS[name] ?? { service: '', worker: '' };
    const workers = (workerPIDs[name] ?? []).map((id) => ({ process: `${name} Worker`, description: worker, id }));
    return [{ process: name, description: service, id: pid }, ...workers];
  });
  if (mainProcessId <= 0) return services;
  return [
    { process: 'Main Application', description: 'Manages windows and UI lifecycle', id: mainProcessId },
    ...services,
  ];
}
