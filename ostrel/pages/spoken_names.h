#pragma once

class QLayout;

/// Lets a screen reader say at each entry of a page what a person sees there: the caption of its line or the text before it, and
/// the heading of its column, or the text above where its own goes on from that.
void nameEntries(const QLayout &grids);
