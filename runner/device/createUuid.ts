import { randomUUID } from 'expo-crypto';
import type { CreateUuid } from './contracts/createUuid';

export const createUuid: CreateUuid = randomUUID;
