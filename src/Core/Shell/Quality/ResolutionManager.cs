namespace Kestrova;

/// <summary>Draws the battle smaller than the window on the weakest chips, and stretches it.</summary>
public static class ResolutionManager
{
    const int WeakDeviceLevel = 1;

    /// <summary>The part of the window's width and height at which weak devices draw, whatever their system.</summary>
    const float xScaleFactorAndroidNoPP = 0.55f;

    public static float scaleFactor => QualityLevel.m_iQualityLevel <= WeakDeviceLevel ? xScaleFactorAndroidNoPP : 1;

    /// <summary>Sets the resolution that suits the device: the full one, except on weak devices.</summary>
    public static void SetLowResolution() => Game.Current.Drawing.RenderScale = scaleFactor;
}
