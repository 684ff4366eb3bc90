import * as records from '../../services/records';
import { changeAssociation } from '../changeAssociation';

export const deleteAssociation = changeAssociation(records.deleteAssociation);
