import {type ComponentType, useState} from 'react';

import type {Picture} from '@/store/menu/types';
import type {RemoteSource, SourceModel} from '@/utils/models';
import {imageCategories, type sizeImage as sizes} from '@/utils/products';

export interface PictureProps {
  /** A URL to show as is. */
  uri?: string;
  pictures?: readonly Picture[] | null;
  icon?: boolean;
  /** The pizza as the builder shows it. */
  editable?: boolean;
  isCompactCard?: boolean;
  /** Takes the scaled copy of `sizeImage` in place of the full image. */
  thumbnail?: boolean;
  sizeImage?: (typeof sizes)[keyof typeof sizes];
  priority?: RemoteSource['priority'];
  /** For an item without images. */
  defaultImage?: SourceModel;
  /** Takes the place of the chosen source. */
  source?: SourceModel;
}

const categoryOf = ({icon, editable, isCompactCard}: PictureProps): string => {
  if (icon) return imageCategories.ICON;
  if (editable) return imageCategories.PIZZA_EDIT;
  return isCompactCard ? imageCategories.PHOTO_APP : imageCategories.PHOTO;
};

const chooseSource = (props: PictureProps): SourceModel | undefined => {
  const {uri, pictures, thumbnail, sizeImage, priority = 'high', defaultImage} = props;
  if (uri) return {uri, priority};
  if (!pictures?.length) return defaultImage;

  const category = categoryOf(props);
  const picture = pictures.find(candidate => candidate.category === category);
  const scaled = thumbnail && picture?.thumbnails[sizeImage as keyof Picture['thumbnails']];
  return {uri: scaled || picture?.url || '', priority};
};

/** Gives a component whichever of an item's images suits it. Once chosen, the image doesn't change. */
export const withPictureSource = <Props extends {source?: SourceModel | null}>(Component: ComponentType<Props>) => {
  const WithPictureSource = (props: Props & PictureProps) => {
    const [chosen, setChosen] = useState(() => chooseSource(props));
    if (!chosen) {
      const arrived = chooseSource(props);
      if (arrived) setChosen(arrived);
    }
    return <Component {...props} source={props.source ?? chosen} />;
  };
  return WithPictureSource;
};
