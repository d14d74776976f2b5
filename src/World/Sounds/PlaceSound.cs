namespace Kestrova.World;

/// <summary>How a place sounds from the drone: its air, and the drone itself.</summary>
sealed class PlaceSound : Component
{
    /// <summary>The first is the mission's own.</summary>
    const int Air = 1, Cabin = 2;

    public string Place = "";

    protected override void OnStarted()
    {
        Listen(MessageManagerScript.UnPauseGameEventList, Begin);   // effects may have been switched on in the pause
        Begin();
    }

    void Begin()
    {
        if (Resources.Sound($"Sounds/air_{Place.ToLowerInvariant()}") is { } air)
            AudioManagerScript.PlayAmbient(air, Air, 1);

        AudioManagerScript.PlayAmbient(MenuAudioClipTypes.AmbientWorldRudid, Cabin);
    }
}
