import { plainScreen } from '../../ui/navigation/PlainScreen';

export default plainScreen('agent-dialog');
