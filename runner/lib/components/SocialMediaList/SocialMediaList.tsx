import { useMemo, useState, useSyncExternalStore, type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { BaseProps } from '../../../context/baseProps';
import { useRunnerContext } from '../../../context/runnerContext';
import { useBoundValue } from '../../../context/useBoundValue';
import { onceForEach } from '../../../data/pure/onceForEach';
import type { NearWindow } from '../../../definition/kit';
import type { LayoutObjectOf } from '../../../definition/object';
import { connectProps } from '../LibraryComponent/connectProps';
import { getDeclaredProps } from '../LibraryComponent/getDeclaredProps';
import { kitFunctions } from '../LibraryComponent/kitFunctions';
import { resolveProps } from '../LibraryComponent/resolveProps';
import { useNearWindow } from '../LibraryComponent/useNearWindow';
import { socialMediaFeedManifest } from './manifest';
import type { Post } from './post';
import { PostCard, type PostBackground } from './PostCard';

/** Shows records as the posts of a feed. */
export function SocialMediaList({ object, app, box, pushId }: BaseProps<'socialMediaList'>) {
  const runner = useRunnerContext();
  const kitObject = asKitObject(object);
  const resolved = useBoundValue(resolveProps, kitObject, object.id);
  const { items, background } = useMemo(() => {
    const declared = getDeclaredProps(app, kitObject)!;
    return connectProps(resolved, declared, kitFunctions(kitObject, runner)) as unknown as Feed;
  }, [app, kitObject, resolved, runner]);
  const nearWindow = useNearWindow(pushId);
  if (!items) return <ActivityIndicator color="#999999" style={styles.waiting} />;
  return (
    <View style={[box, styles.posts]}>
      {items.map(post => (
        <NearPost key={post.id} nearWindow={nearWindow}>
          <PostCard post={post} background={background} />
        </NearPost>
      ))}
    </View>
  );
}

interface Feed {
  /** Absent while they load. */
  readonly items?: readonly Post[];
  readonly background: PostBackground;
}

/** A feed reads its props as the component of a kit does, by a manifest that the runner brings. */
const asKitObject = onceForEach((object: LayoutObjectOf<'socialMediaList'>) => ({
  ...object,
  type: 'libraryComponent' as const,
  attributes: { ...object.attributes, libraryName: 'runner', componentName: 'SocialMediaFeed' },
  libraryComponentManifest: socialMediaFeedManifest,
}));

const everywhere: NearWindow = {
  read: () => ({ top: -Infinity, bottom: Infinity }),
  subscribe: () => () => {},
};

/** A post far from the window only keeps its room. */
function NearPost({
  nearWindow = everywhere,
  children,
}: {
  nearWindow?: NearWindow | undefined;
  children: ReactNode;
}) {
  const [place, setPlace] = useState({ y: 0, height: 0 });
  const isNear = useSyncExternalStore(nearWindow.subscribe, () => {
    const { top, bottom } = nearWindow.read();
    return place.height === 0 || (place.y <= bottom && place.y + place.height >= top);
  });
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => setPlace({ y: layout.y, height: layout.height })}
      style={[styles.post, !isNear && { height: place.height }]}
    >
      {isNear && children}
    </View>
  );
}

const styles = StyleSheet.create({
  posts: { gap: 12, alignItems: 'center' },
  post: { width: '100%', maxWidth: 480 },
  waiting: { paddingVertical: 40 },
});
