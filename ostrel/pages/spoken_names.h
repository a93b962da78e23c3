#pragma once

class QLabel;
class QLayout;
class QWidget;

/// Lets a screen reader say at each entry of a page what a person sees there: the caption of its line or the text before it, and
/// the heading of its column, or the text above where its own goes on from that.
void nameEntries(const QLayout &grids);

/// The entry that a text names, or that a number stands beside. Null where there is none.
QWidget *entryOf(const QLabel &text);
