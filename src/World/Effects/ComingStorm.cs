namespace Kestrova.World;

/// <summary>A dust storm that comes up slowly while people fight. Told to close, it hides everything.</summary>
public sealed class ComingStorm : Component
{
    /// <summary>Fog per metre when the storm has come, and when it has closed.</summary>
    const float Thick = 0.0017f, Closed = 0.0075f;

    /// <summary>Seconds until the storm has come, and seconds in which it closes once told to.</summary>
    public float Comes = 220, Closes = 5;

    Atmosphere clear = null!;
    Atmosphere storm = null!;
    float comes;
    float closes;
    bool isClosing;

    protected override void OnStarted()
    {
        clear = Game.Current.Drawing.Atmosphere;
        storm = clear.At(Weather.Duststorm);
        Weather.Duststorm.Fall();
    }

    [Message] void Close() => isClosing = true;

    protected override void OnFrame()
    {
        comes = MathF.Min(1, comes + Time.Delta / Comes);
        if (isClosing)
            closes = MathF.Min(1, closes + Time.Delta / Closes);

        var light = MathF.Max(comes * 0.6f, closes);
        Game.Current.Drawing.Atmosphere = clear with
        {
            FogPerMetre = float.Lerp(float.Lerp(clear.FogPerMetre, Thick, comes), Closed, closes * closes),
            Fog = Vector3.Lerp(clear.Fog, storm.Fog, light), Sun = Vector3.Lerp(clear.Sun, storm.Sun, light),
            Wind = Vector3.Lerp(clear.Wind, storm.Wind, comes),
        };
    }
}
