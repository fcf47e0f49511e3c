import { useState } from 'react';
import { DEFAULT_FW_TCP_PORT } from '~/shared/constants';
import type { NetworkConfig } from '~/shared/device';
import { DhcpStatus, IpMode, type ResetAction } from '~/shared/enums';
import { HostnameType } from '~/shared/ui-constants';
import { isValidHostname, isValidIpAddress, isValidPort, isValidSubnetMask } from '~/shared/validators';
import { RadioGroup } from '~/ui/common/RadioGroup';
import { CvnButton2, CvnIcon2, CvnInputField2, CvnSpinner2 } from '~/ui/kit/react';
import { type DeviceRecord, defaultNetworkConfig } from '~/ui/state/device/device-status';
import { differsFrom } from '~/ui/state/device/network-config';
import { setAllProps } from '~/ui/state/device/requests';
import { changeDevice, useDevice } from '~/ui/state/device/store';
import { Line, Lines, PropertiesDialog } from './properties';
import styles from './properties.module.css';

const ipModeOptions = [IpMode.STATIC, IpMode.DYNAMIC].map((mode) => ({ value: mode, label: mode }));

/** What stands for an address that is not known. */
const NONE = defaultNetworkConfig.ipAddress;
/** What is sent in its place. */
const NO_ADDRESS = '0.0.0.0';
/** Analyzers use either to say that the network has given them an address. */
const OBTAINED: string[] = [DhcpStatus.SUCCESS, 'Success'];

const FIELDS = {
  deviceHostName: {
    id: 'network-device-host-name',
    isValid: (text: string) => isValidHostname(text, HostnameType.DEVICE),
    problem: 'Invalid hostname format. Field only accepts letters, numbers, and dashes.',
  },
  ipAddress: {
    id: 'network-ip-address',
    isValid: isValidIpAddress,
    problem: 'Invalid IP address. Format should be: xxx.xxx.xxx.xxx and each xxx is 0-255.',
  },
  subnetMask: {
    id: 'network-subnet-mask',
    isValid: isValidSubnetMask,
    problem: 'Invalid subnet mask. Format should be: xxx.xxx.xxx.xxx and each xxx is 0-255.',
  },
  port: {
    id: 'network-port',
    isValid: (text: string) => isValidPort(String(Number(text))),
    problem: 'Invalid port number. Port must be a number between 1 and 65535.',
  },
};
type Field = keyof typeof FIELDS;
type Values = Record<Field | 'ipMode' | 'gateway', string>;
type Problems = Partial<Record<Field, string>>;

/** The analyzer's network settings: those that it reports, and those that were saved for it and wait for a reset. */
export function DeviceNetworkConfigDialog({ onClose }: { onClose: () => void }) {
  const { deviceState } = useDevice();
  const { networkConfig: reported, pendingNetworkConfig: saved } = deviceState;
  const isPending = differsFrom(saved, reported);
  const [initial] = useState(() => getInitialValues(deviceState));
  const [edited, setEdited] = useState(initial);
  const [problems, setProblems] = useState<Problems>({});
  const isStatic = edited.ipMode === IpMode.STATIC;
  const addressToCome = !isStatic && { ipAddress: NONE, subnetMask: NONE }; // the network gives it after the reset
  const chosen: NetworkConfig = { ...reported, ...edited, ...addressToCome, port: Number(edited.port) };

  /** A wrong address is given up with the field that it stands in. */
  function chooseMode(ipMode: string) {
    setEdited((latest) => ({
      ...latest,
      ipMode,
      ipAddress: isValidIpAddress(latest.ipAddress) ? latest.ipAddress : initial.ipAddress,
      subnetMask: isValidSubnetMask(latest.subnetMask) ? latest.subnetMask : initial.subnetMask,
    }));
    setProblems((latest) => ({ ...latest, ipAddress: '', subnetMask: '' }));
  }

  function check(field: Field, text: string) {
    setProblems((latest) => ({ ...latest, ...findProblems({ [field]: text }) }));
  }

  function save(reset: ResetAction) {
    const { deviceHostName, port, ipAddress, subnetMask } = edited;
    const found = findProblems({ deviceHostName, port, ...(isStatic && { ipAddress, subnetMask }) });
    setProblems(found);
    if (Object.values(found).some(Boolean)) return;

    const { ipMode, gateway } = edited;
    const isChosen = isStatic || ipAddress !== initial.ipAddress || subnetMask !== initial.subnetMask;
    const staticAddress = isChosen ? { ipAddress, subnetMask } : saved.staticAddress;
    const pendingNetworkConfig = { ...saved, ...edited, ...addressToCome, port: chosen.port, staticAddress };
    changeDevice({ pendingNetworkConfig });
    const networkConfig = {
      IPMode: ipMode,
      IPAddress: ipAddress === NONE ? NO_ADDRESS : ipAddress,
      NetMask: subnetMask === NONE ? NO_ADDRESS : subnetMask,
      Gateway: gateway,
      Port: chosen.port,
      HostName: deviceHostName,
    };
    setAllProps({ networkConfig }, reset);
    onClose();
  }

  function drawField(field: Field, label: string, copyTitle?: string) {
    const text = edited[field];
    return (
      <CvnInputField2
        id={FIELDS[field].id}
        label={label}
        fieldType={field === 'port' ? 'number' : 'string'}
        isRequired
        isClearable
        isFullWidth
        size="sm"
        value={text}
        status={problems[field] ? 'error' : 'normal'}
        helperText={problems[field]}
        onCvnInput={({ detail }) => {
          setEdited((latest) => ({ ...latest, [field]: detail.value }));
          if (problems[field]) check(field, detail.value); // it may be mended
        }}
        onCvnChange={({ detail }) => check(field, detail.value)}
      >
        {copyTitle && <CopyButton slot="suffix" title={copyTitle} text={text} />}
      </CvnInputField2>
    );
  }

  const settings = (
    <div className={styles.settings}>
      <div>
        <div className={styles.label}>IP Assignment:</div>
        <RadioGroup
          id="network-ip-mode"
          options={ipModeOptions}
          optionsContainerStyle={{ gap: 20 }}
          value={edited.ipMode}
          onValueChanged={chooseMode}
        />
      </div>
      {drawField('deviceHostName', 'Hostname', 'Copy Hostname')}
      {isStatic && drawField('ipAddress', 'IP Address', 'Copy IP Address')}
      {isStatic && drawField('subnetMask', 'Netmask')}
      {drawField('port', 'TCP Port Number')}
      <Lines>
        {!isStatic && <AddressLines config={reported} />}
        <MacAddressLine config={reported} />
      </Lines>
    </div>
  );

  return (
    <PropertiesDialog
      heading="Network Settings"
      height="46em"
      isPending={isPending}
      connectedTitle="Connected Network Settings"
      connected={<NetworkLines config={reported} />}
      pending={<NetworkLines config={chosen} />}
      settings={settings}
      canSave={isPending || differsFrom(saved, chosen)}
      isInvalid={Object.values(problems).some(Boolean)}
      onSave={save}
      onClose={onClose}
    />
  );
}

/** What was saved last where it is pending, else what the analyzer reports. */
function getInitialValues({ networkConfig: reported, pendingNetworkConfig: saved }: DeviceRecord): Values {
  const isPending = differsFrom(saved, reported);
  const { ipMode, gateway, port, deviceHostName } = isPending ? saved : reported;
  const { ipAddress, subnetMask } = saved.staticAddress ?? (isPending && saved.ipAddress !== NONE ? saved : reported);
  return {
    ipMode: ipMode === IpMode.DYNAMIC ? IpMode.DYNAMIC : IpMode.STATIC,
    ipAddress,
    subnetMask,
    gateway: gateway && gateway !== NONE ? gateway : NO_ADDRESS,
    port: String(port || DEFAULT_FW_TCP_PORT),
    deviceHostName,
  };
}

/** Empty texts for fields that are all right. */
function findProblems(texts: Partial<Record<Field, string>>): Problems {
  const entries = Object.entries(texts) as [Field, string][];
  return Object.fromEntries(
    entries.map(([field, text]) => [field, FIELDS[field].isValid(text) ? '' : FIELDS[field].problem]),
  );
}

function NetworkLines({ config }: { config: NetworkConfig }) {
  return (
    <Lines>
      <Line label="IP Assignment:">{config.ipMode}</Line>
      <Line label="Hostname:">
        <CopyableText title="Copy Hostname" text={config.deviceHostName} />
      </Line>
      <AddressLines config={config} />
      <Line label="TCP Port Number:">{config.port}</Line>
      <MacAddressLine config={config} />
    </Lines>
  );
}

/** A dynamic address is known once the network has given it. */
function AddressLines({ config: { ipMode, dhcpStatus, ipAddress, subnetMask } }: { config: NetworkConfig }) {
  const isDynamic = ipMode === IpMode.DYNAMIC;
  const isAwaited = isDynamic && dhcpStatus === DhcpStatus.INPROGRESS;
  const isGiven = !isDynamic || OBTAINED.includes(dhcpStatus);
  return (
    <>
      <Line label="IP Address:">
        {isAwaited ? (
          <CvnSpinner2 size="sm" aria-label="Waiting for an address" />
        ) : (
          <CopyableText title="Copy IP Address" text={isGiven ? ipAddress : NONE} />
        )}
      </Line>
      <Line label="Netmask:">{isAwaited ? <CvnSpinner2 size="sm" aria-hidden /> : subnetMask}</Line>
    </>
  );
}

function MacAddressLine({ config }: { config: NetworkConfig }) {
  return (
    <Line label="MAC Address:">
      <CopyableText title="Copy MAC Address" text={config.macAddress} />
    </Line>
  );
}

function CopyableText({ title, text }: { title: string; text: string }) {
  return (
    <>
      {text}
      {text !== NONE && <CopyButton title={title} text={text} />}
    </>
  );
}

function CopyButton({ title, text, slot }: { title: string; text: string; slot?: string }) {
  const copy = () => navigator.clipboard?.writeText(text).catch(() => {}); // the browser may refuse
  return (
    <CvnButton2 slot={slot} size="xs" kind="ghost" isIconOnly title={title} onClick={copy}>
      <CvnIcon2 name="copy-s" role="img" aria-label={title} />
    </CvnButton2>
  );
}
