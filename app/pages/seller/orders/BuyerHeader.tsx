import { Text } from 'app/components/kit/Text';
import { Tag } from 'app/components/order/orderTags';
import { font } from 'app/components/style/font';

interface BuyerHeaderProps {
  name: string;
  /** The app or website that the order was placed with. */
  channel?: string;
}

/** The buyer's name at the top of a card. */
export const BuyerHeader = ({ name, channel }: BuyerHeaderProps) => (
  <>
    <Text style={[font.aside, { flexShrink: 0 }]}>买家</Text>
    <Text style={[font.heading, { flexShrink: 1 }]}>{name}</Text>
    {channel && <Tag>{channel}</Tag>}
  </>
);
