import type {ReactNode} from 'react';
import {Platform, StyleSheet, View} from 'react-native';

import {CustomText, type Props as CustomTextProps} from '@/app/components/CustomText';
import {Separator} from '@/app/components/Separator';
import {colors} from '@/app/styles';
import {openWebPage} from '@/platform/webPage';

import type {MarkdownRules} from './MarkdownText';
import {getLinkUrl} from './linkUrl';

const iconItemList = '○';

const headingProps = (level: number) => ({role: 'heading' as const, 'aria-level': level});

const renderHeading = (level: number, children: ReactNode, props: CustomTextProps) => (
  <CustomText {...props} textProps={headingProps(level)}>
    {children}
  </CustomText>
);

export const rules: MarkdownRules = {
  heading1: (_node, children) => renderHeading(1, children, {fistHeadingFont: true, style: stylesMarkDown.heading1}),
  heading2: ({text}) => (
    <View {...headingProps(2)} accessible>
      <Separator text={text} textStyle={stylesMarkDown.heading2} separatorStyle={stylesMarkDown.separator} />
    </View>
  ),
  heading3: (_node, children) => renderHeading(3, children, {thirdHeadingFont: true, style: stylesMarkDown.heading3}),
  heading4: (_node, children) => renderHeading(4, children, {quarterHeadingFont: true}),
  paragraph: (_node, children) => (
    <CustomText primary emperor justify style={stylesMarkDown.paragraph}>
      {children}
    </CustomText>
  ),
  link: ({href = ''}, children) => (
    <CustomText
      primaryLink
      style={stylesMarkDown.link}
      textProps={{role: 'link'}}
      onPress={() => void openWebPage(getLinkUrl(href))}
    >
      {children}
    </CustomText>
  ),
  list_item: (_node, children) => (
    <View role="listitem" style={stylesMarkDown.listUnorderedItem}>
      <CustomText style={stylesMarkDown.listUnorderedItemIcon} textProps={{'aria-hidden': true}}>
        {iconItemList}
      </CustomText>
      <View style={stylesMarkDown.listItem}>{children}</View>
    </View>
  ),
};

const stylesMarkDown = StyleSheet.create({
  heading1: {marginVertical: 10},
  heading2: {marginTop: 10},
  heading3: {marginTop: 10},
  separator: {marginTop: 10},
  paragraph: {marginVertical: 6, lineHeight: 21},
  link: {color: colors.success700, lineHeight: 21, textDecorationLine: 'underline'},
  listUnorderedItem: {flexDirection: 'row'},
  listUnorderedItemIcon: {
    marginRight: 10,
    lineHeight: 21,
    ...Platform.select({ios: {marginTop: 7, fontSize: 10}, default: {marginTop: 5}}),
  },
  listItem: {flex: 1},
});
