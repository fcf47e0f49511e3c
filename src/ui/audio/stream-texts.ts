import type { AudioStream } from '~/shared/audio';
import { getNodeNameWithJson, NO_NODE } from '~/shared/names';
import type { MonitorConnectedRecord } from '~/ui/state/monitor/defaults';

/** What the monitor's network file calls the nodes. */
export type NodeNames = Pick<MonitorConnectedRecord, 'useJsonName' | 'mainName' | 'subNames'>;

/** The lines of a tooltip that tell where a stream comes from and where it goes. */
export function describeNodes({ sourceNode, destinationNodes = [] }: AudioStream, names: NodeNames) {
  const nameOf = (node: number) => getNodeNameWithJson(names.useJsonName, node, names.mainName, names.subNames);
  const destinations = destinationNodes.map(nameOf);
  return [
    ...(sourceNode === undefined || sourceNode === NO_NODE ? [] : [`Source Node: ${nameOf(sourceNode)}`]),
    ...(destinations.length === 1 ? [`Destination Nodes: ${destinations[0]}`] : []),
    ...(destinations.length > 1 ? ['Destination Nodes:', ...destinations.map((name) => `  ${name}`)] : []),
  ];
}

export function describeFlag(label: string, value = false) {
  return `${label} : ${value}`;
}
