import * as records from '../../services/records';
import { changeAssociation } from '../changeAssociation';

export const createAssociation = changeAssociation(records.createAssociation);
