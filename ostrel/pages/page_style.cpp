#include "page_style.h"

#include <QPainter>
#include <QPushButton>
#include <QStyleFactory>
#include <QStyleOption>

const QColor PageStyle::ink(0x1f, 0x29, 0x33), PageStyle::paleInk(0x8f, 0x98, 0xa3);
const QColor PageStyle::accent(0x1a, 0x62, 0xc4), PageStyle::accentTint(0xe4, 0xee, 0xfb);

static const QColor paper(Qt::white), desk(0xf1, 0xf3, 0xf6), greyInk(0x59, 0x63, 0x6e);
static const QColor frame(0xb4, 0xbd, 0xc8), frameUnderMouse(0x7d, 0x89, 0x96), paleFrame(0xdd, 0xe2, 0xe8);
static const QColor computed(0xe9, 0xf1, 0xfb), computedFrame(0xc5, 0xd8, 0xee);

PageStyle::PageStyle() : QProxyStyle(QStyleFactory::create(QStringLiteral("fusion"))) {}

void PageStyle::polish(QPalette &palette)
{
    palette = QPalette(desk);
    for (QPalette::ColorRole text : {QPalette::WindowText, QPalette::Text, QPalette::ButtonText}) {
        palette.setColor(text, ink);
        palette.setColor(QPalette::Disabled, text, greyInk);      // a total that is only repeated has to be legible
    }
    palette.setColor(QPalette::Base, paper);
    palette.setColor(QPalette::Disabled, QPalette::Base, paper);
    palette.setColor(QPalette::Highlight, accent);
    palette.setColor(QPalette::HighlightedText, paper);
    palette.setColor(QPalette::Link, accent);
    palette.setColor(QPalette::PlaceholderText, greyInk);
}

struct BoxColours { QColor fill, line; };

/// A box is drawn alike for entries, lists, buttons, check boxes and answers: its line tells where the mouse and the keys are.
static void drawBox(QPainter &painter, const QStyleOption &option, const QRectF &area, qreal radius, BoxColours colours)
{
    const bool isEnabled = option.state & QStyle::State_Enabled, hasFocus = isEnabled && option.state & QStyle::State_HasFocus;
    if (isEnabled && option.state & QStyle::State_MouseOver)
        colours.line = frameUnderMouse;
    const QPen pen = hasFocus ? QPen(PageStyle::accent, 2) : QPen(colours.line);
    const qreal inset = pen.widthF() / 2;
    painter.setPen(pen);
    painter.setBrush(colours.fill);
    painter.drawRoundedRect(area.adjusted(inset, inset, -inset, -inset), radius, radius);
}

/// What can be filled in is white, what the form computes pale blue, and what it only repeats grey.
static BoxColours coloursOf(const QStyleOption &option)
{
    if (!(option.state & QStyle::State_Enabled))
        return {desk, paleFrame};
    if (option.state & QStyle::State_ReadOnly)
        return {computed, computedFrame};
    return {paper, frame};
}

void PageStyle::drawPrimitive(PrimitiveElement element, const QStyleOption *option, QPainter *painter,
                              const QWidget *widget) const
{
    const bool isPressed = option->state & State_Sunken, isOn = option->state & State_On,
               isEnabled = option->state & State_Enabled;
    const QRectF area = option->rect;
    painter->save();
    painter->setRenderHint(QPainter::Antialiasing);
    switch (element) {
    case PE_PanelLineEdit: {
        const auto *panel = qstyleoption_cast<const QStyleOptionFrame *>(option);
        if (panel && panel->lineWidth > 0)        // without one it is part of a list or a date, which has the box
            drawBox(*painter, *option, area, 3, coloursOf(*option));
        break;
    }
    case PE_Frame:
        drawBox(*painter, *option, area, 3, {paper, frame});
        break;
    case PE_PanelButtonCommand:
        drawBox(*painter, *option, area, 3, {isPressed ? accentTint : isEnabled ? paper : desk, frame});
        break;
    case PE_IndicatorCheckBox:
        drawBox(*painter, *option, area, 3,
                {isOn && isEnabled ? accent
                 : isPressed       ? accentTint
                 : isEnabled       ? paper
                                   : desk,
                 isEnabled ? frameUnderMouse : frame});
        if (isOn) {
            painter->setPen(QPen(isEnabled ? paper : greyInk, 2, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
            const QPointF corner = area.center() + QPointF(-1, 3);
            painter->drawPolyline(QPolygonF{corner + QPointF(-3, -3), corner, corner + QPointF(5, -6)});
        }
        break;
    case PE_IndicatorRadioButton:
        drawBox(*painter, *option, area, area.width() / 2,
                {isPressed   ? accentTint
                 : isEnabled ? paper
                             : desk,
                 isEnabled ? frameUnderMouse : frame});
        if (isOn) {
            painter->setPen(Qt::NoPen);
            painter->setBrush(isEnabled ? accent : greyInk);
            painter->drawEllipse(area.center(), 3.5, 3.5);
        }
        break;
    case PE_FrameFocusRect:                       // a push button shows it by its box
        if (!qobject_cast<const QPushButton *>(widget)) {
            painter->setPen(accent);
            painter->drawRoundedRect(area.adjusted(-1.5, 0.5, 2.5, -0.5), 3, 3);
        }
        break;
    default:
        QProxyStyle::drawPrimitive(element, option, painter, widget);
    }
    painter->restore();
}

void PageStyle::drawComplexControl(ComplexControl control, const QStyleOptionComplex *option, QPainter *painter,
                                   const QWidget *widget) const
{
    if (control != CC_ComboBox) {
        QProxyStyle::drawComplexControl(control, option, painter, widget);
        return;
    }
    painter->save();
    painter->setRenderHint(QPainter::Antialiasing);
    drawBox(*painter, *option, option->rect, 3, coloursOf(*option));
    const QPointF centre = QRectF(subControlRect(CC_ComboBox, option, SC_ComboBoxArrow, widget)).center();
    painter->setPen(QPen(option->state & State_Enabled ? greyInk : paleFrame, 1.5, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    painter->drawPolyline(QPolygonF{centre + QPointF(-3.5, -1.5), centre + QPointF(0, 2), centre + QPointF(3.5, -1.5)});
    painter->restore();
}

QRect PageStyle::subElementRect(SubElement element, const QStyleOption *option, const QWidget *widget) const
{
    const QRect area = QProxyStyle::subElementRect(element, option, widget);
    return element == SE_LineEditContents ? area.adjusted(2, 0, -2, 0) : area;
}

int PageStyle::styleHint(StyleHint hint, const QStyleOption *option, const QWidget *widget, QStyleHintReturn *returned) const
{
    return hint == SH_DialogButtonBox_ButtonsHaveIcons ? 0 : QProxyStyle::styleHint(hint, option, widget, returned);
}

QSize PageStyle::sizeFromContents(ContentsType type, const QStyleOption *option, const QSize &contents,
                                  const QWidget *widget) const
{
    const QSize size = QProxyStyle::sizeFromContents(type, option, contents, widget);
    return size + (type == CT_PushButton ? QSize(16, 0) : type == CT_ItemViewItem ? QSize(0, 6) : QSize(0, 0));
}
