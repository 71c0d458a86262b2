import { TouchableOpacity, type TouchableOpacityProps } from 'app/components/kit/TouchableOpacity';
import type { ParamsArgument } from 'app/core/navigation/actions';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { RouteName } from 'app/pages/index';
import { View } from 'react-native';

type LinkProps<Name extends RouteName> = Omit<TouchableOpacityProps, 'onPress'> & {
  path: Name;
  params?: ParamsArgument<Name>[0];
};

/** A link to a screen. Pressing anything inside it opens the screen. */
export function Link<Name extends RouteName>({ path, params, children, ...props }: LinkProps<Name>) {
  const navigation = useNavigation();
  const open = () => navigation.navigate(path, ...([params] as ParamsArgument<Name>));
  return (
    <TouchableOpacity {...props} accessibilityRole="link" onPress={open}>
      <View>{children}</View>
    </TouchableOpacity>
  );
}
