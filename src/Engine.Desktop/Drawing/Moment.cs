namespace Engine.Desktop;

/// What is to be drawn: a game's scene at a moment between the frame before (0) and the last one (1).
readonly record struct Moment(DrawList Drawing, float Share, float Time);
