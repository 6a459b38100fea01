import { plainScreen } from '../ui/navigation/PlainScreen';

export default plainScreen('dash-ai');
