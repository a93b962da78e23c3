// The look of the pages: a printed form on white paper.
//
//     QApplication::setStyle(new PageStyle);
#pragma once

#include <QProxyStyle>

class PageStyle : public QProxyStyle
{
    Q_OBJECT
public:
    PageStyle();

    // The colours of the ink, for what the widgets draw themselves
    static const QColor ink, paleInk, accent, accentTint;

    void polish(QPalette &palette) override;
    void drawPrimitive(PrimitiveElement element, const QStyleOption *option, QPainter *painter,
                       const QWidget *widget) const override;
    void drawComplexControl(ComplexControl control, const QStyleOptionComplex *option, QPainter *painter,
                            const QWidget *widget) const override;

    int styleHint(StyleHint hint, const QStyleOption *option, const QWidget *widget, QStyleHintReturn *returned) const override;
    QSize sizeFromContents(ContentsType type, const QStyleOption *option, const QSize &contents,
                           const QWidget *widget) const override;
    QRect subElementRect(SubElement element, const QStyleOption *option, const QWidget *widget) const override;

    using QProxyStyle::polish;
};
