import type { ComponentType } from 'react';
import { AboutDialog } from './help/AboutDialog';
import { ExportSdkDialog } from './help/ExportSdkDialog';
import { SupportDialog } from './help/SupportDialog';
import { VersionWarnDialog } from './help/VersionWarnDialog';
import { ProjectSettingsDialog } from './project/ProjectSettingsDialog';
import { PreferencesDialog } from './settings/PreferencesDialog';

/**
 * The dialogs that belong to no page. They stay mounted for the life of the window, take no properties, and show themselves
 * while their flag in a store is set.
 */
export const DIALOGS: ComponentType[] = [
  ProjectSettingsDialog,
  PreferencesDialog,
  AboutDialog,
  SupportDialog, // leads over the one before
  ExportSdkDialog,
  VersionWarnDialog,
];
