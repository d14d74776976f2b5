namespace Brevix;

/// <summary>The value by which a board ranks players.</summary>
public enum LBType
{
    WINS,
    PLAYED,
    LEVEL,
    WIN_LOSS_RATIO,

    /// <summary>Rating points.</summary>
    RP,

    /// <summary>Experience points.</summary>
    XP,

    /// <summary>Health points.</summary>
    HP,
}
