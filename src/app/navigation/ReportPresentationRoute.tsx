import { plainScreen } from '../../ui/navigation/PlainScreen';

export default plainScreen('report-presentation');
