namespace Kestrova.World;

/// <summary>How a place sounds from the drone: its air, and the drone itself.</summary>
sealed class PlaceSound : Component
{
    /// <summary>The mission's own channel.</summary>
    const int AirChannel = 1;

    const int CabinChannel = 2;

    public string PlaceName = "";

    protected override void OnStarted()
    {
        Listen(MessageManagerScript.UnPauseGameEventList, Begin);   // effects may have been switched on in the pause
        Begin();
    }

    void Begin()
    {
        if (Resources.Sound($"Sounds/air_{PlaceName.ToLowerInvariant()}") is { } air)
            AudioManagerScript.PlayAmbient(air, AirChannel, 1);

        AudioManagerScript.PlayAmbient(MenuAudioClipTypes.AmbientWorldRudid, CabinChannel);
    }
}
