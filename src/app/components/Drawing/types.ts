export type {DrawingComponent, DrawingProps} from '@/utils/models';

/** What a file of `assets/drawings` holds. */
export interface DrawingFile {
  svg: string;
  width: number;
  height: number;
  color?: string;
}
