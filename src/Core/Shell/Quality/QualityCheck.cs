namespace Kestrova;

/// <summary>
/// Sets the graphics quality when the game starts. When frames take too long, the game lowers the level of detail, and remembers that for this
/// graphics card.
/// </summary>
public sealed class QualityCheck : Component
{
    public static readonly Signal OnQualityChanged = new();

    /// <summary>How much the device can draw, from 0 to 5. The player can't change it.</summary>
    public static int m_GraphicsDefaultLevel => QualityLevel.m_iQualityLevel;

    public static bool IsBatterySaverOnDefault() => m_GraphicsDefaultLevel < QualityLevel.HighLevel;

    static DrawList Drawing => Game.Current.Drawing;

    /// <summary>The preference that holds what this graphics card can bear.</summary>
    public static string DetailKey => "GraphicsDetail " + Drawing.GraphicsCard;

    protected override void OnStarted() => Init();

    public static void Init()
    {
        QualityLevel.Initialize();
        Drawing.Detail = (Detail)Math.Clamp(Prefs.GetInt(DetailKey, (int)Detail.Best), 0, (int)Drawing.Detail);
        Drawing.DetailLowered = () => Prefs.Set(DetailKey, (int)Drawing.Detail);
        ResolutionManager.SetLowResolution();   // the full resolution, except on weak devices
        OnQualityChanged.Raise();
    }
}
