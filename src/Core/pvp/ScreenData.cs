namespace Kestrova;

/// The screen that all players of a match are to see: current, next, a part of it, their times on the server's clock,
/// whether players switch by themselves, and whether they must.
public sealed record ScreenData(eScreen cs, eScreen ns, int ss, int cs_ts, int ns_ts, bool sa, bool fd);
