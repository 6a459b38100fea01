/*
 * Shows avatars in several sizes and fallbacks, then recipient summaries and location tags for
 * growing numbers of entries, and last the support badge. One count cuts both the people and the
 * places, so the two lists in a card have equal length.
 */
import { View } from 'react-native';
import { LocationTags } from '@/ui/people/LocationTags';
import { ProfileAvatar } from '@/ui/people/ProfileAvatar';
import { RecipientSummary } from '@/ui/people/RecipientSummary';
import { SupportTeamBadge } from '@/ui/people/SupportTeamBadge';
import { cardBase } from '@/ui/tokens/shape';
import { State, States } from '../States';

/**
 * The entry marked isYou comes first, so every slice that isn't empty includes it, and a count of
 * 1 shows that person alone.
 */
const people = [
  { id: '1', name: 'Айгүл Төлөгөнова', isYou: true },
  { id: '2', name: 'Mehmet Yıldırımoğlu', isYou: false },
  { id: '3', name: 'Нұрғиса', isYou: false },
  { id: '4', name: 'Dilnoza', isYou: false },
];

/**
 * Needs at least four entries, like `people`: slice would return a shorter list without an error,
 * and the "4 recipients" card would show fewer.
 */
const PLACES = ['Ысык-Көл, Чолпон-Ата', 'Kadıköy Moda Caddesi', 'Алматы', 'Toshkent'];

/**
 * A count of 0 passes empty arrays, which shows how the summary and the tags handle having
 * nothing. Each summary is drawn at full width and again as a tile in a box 150 wide, where long
 * names have little room.
 */
export default function PeopleSection() {
  return (
    <States>
      <State name="initials, and a photo from the service" row>
        <ProfileAvatar name="Айгүл Төлөгөнова" size={64} />
        <ProfileAvatar name="Ali Veli" size={40} tint="#0E9F74" />
        <ProfileAvatar name="" size={40} tint="#5B6B8C" />
        <ProfileAvatar name="Ali" fallbackText="+3" size={24} />
        <ProfileAvatar name="Ali" avatarUrl="/photo" size={64} />
      </State>
      {[0, 1, 2, 4].map((count) => (
        <State key={count} name={`${count} recipients`}>
          <View style={{ ...cardBase, padding: 12, gap: 16 }}>
            <RecipientSummary recipients={people.slice(0, count)} />
            <View style={{ width: 150 }}>
              <RecipientSummary tile tinted recipients={people.slice(0, count)} />
            </View>
            <LocationTags names={PLACES.slice(0, count)} />
          </View>
        </State>
      ))}
      <State name="the support team's badge" row>
        <SupportTeamBadge />
      </State>
    </States>
  );
}
