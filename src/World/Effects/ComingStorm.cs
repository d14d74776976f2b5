namespace Kestrova.World;

/// A dust storm that comes up slowly while people fight. Told to close, it hides everything.
public sealed class ComingStorm : Component
{
    /// Fog per metre when the storm has come, and when it has closed.
    const float Thick = .0017f, Closed = .0075f;

    /// Seconds until the storm has come, and seconds in which it closes once told to.
    public float Comes = 220, Closes = 5;

    Atmosphere clear = null!, storm = null!;
    float comes, closes;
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
        var light = MathF.Max(comes * .6f, closes);
        Game.Current.Drawing.Atmosphere = clear with
        {
            FogPerMetre = float.Lerp(float.Lerp(clear.FogPerMetre, Thick, comes), Closed, closes * closes),
            Fog = Vector3.Lerp(clear.Fog, storm.Fog, light), Sun = Vector3.Lerp(clear.Sun, storm.Sun, light),
            Wind = Vector3.Lerp(clear.Wind, storm.Wind, comes),
        };
    }
}
