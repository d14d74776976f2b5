namespace Brevix;

/// <summary>The value by which a board ranks players.</summary>
public enum LBType { WINS, PLAYED, LEVEL, WIN_LOSS_RATIO, RP, XP, HP }
