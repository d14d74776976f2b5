namespace Kestrova.World;

/// <summary>A dust storm that comes up slowly while people fight. Told to close, it hides everything.</summary>
public sealed class ComingStorm : Component
{
    /// <summary>Fog per metre when the storm has come.</summary>
    const float StormFog = 0.0017f;

    /// <summary>Fog per metre when the storm has closed.</summary>
    const float ClosedFog = 0.0075f;

    /// <summary>Seconds until the storm has come.</summary>
    public float ArrivalDuration = 220;

    /// <summary>Seconds in which the storm closes once told to.</summary>
    public float ClosingDuration = 5;

    Atmosphere clear = null!;
    Atmosphere storm = null!;
    float arrivedShare;
    float closedShare;
    bool isClosing;

    protected override void OnStarted()
    {
        clear = Game.Current.Drawing.Atmosphere;
        storm = clear.WithWeather(Weather.Duststorm);
        Weather.Duststorm.AddParticles();
    }

    [Message] void Close() => isClosing = true;

    protected override void OnFrame()
    {
        arrivedShare = MathF.Min(1, arrivedShare + Time.Delta / ArrivalDuration);
        if (isClosing)
            closedShare = MathF.Min(1, closedShare + Time.Delta / ClosingDuration);

        var colourShare = MathF.Max(arrivedShare * 0.6f, closedShare);
        Game.Current.Drawing.Atmosphere = clear with
        {
            FogPerMetre = float.Lerp(float.Lerp(clear.FogPerMetre, StormFog, arrivedShare), ClosedFog, closedShare * closedShare),
            FogColour = Vector3.Lerp(clear.FogColour, storm.FogColour, colourShare), SunColour = Vector3.Lerp(clear.SunColour, storm.SunColour, colourShare),
            Wind = Vector3.Lerp(clear.Wind, storm.Wind, arrivedShare),
        };
    }
}
