import * as Application from 'expo-application';
import Constants from 'expo-constants';
import * as Device from 'expo-device';
import { Paths } from 'expo-file-system';
import { platform } from './device';

/** What a lender needs to know about the device before it offers to pay later. Memory and disk are in bytes. */
export const deviceFacts = async () => ({
  id: (platform === 'ios' ? await Application.getIosIdForVendorAsync() : Application.getAndroidId()) ?? '',
  model: Device.modelName ?? '',
  manufacturer: Device.manufacturer ?? '',
  systemVersion: Device.osVersion ?? '',
  memory: Device.totalMemory ?? 0,
  freeDisk: Paths.availableDiskSpace,
  userAgent: (await Constants.getWebViewUserAgentAsync()) ?? '',
});
