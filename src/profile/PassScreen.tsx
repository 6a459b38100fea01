import { plainScreen } from '../ui/navigation/PlainScreen';

export default plainScreen('pass');
