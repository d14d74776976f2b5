namespace Kestrova;

/// <summary>Glass breaks over the view as the drone loses health: the last cracks are the first to come.</summary>
public class HUDHealth : Component
{
    public SceneObject[] crackObjects = [];
    public GameSoundScript? healthAlertSound;
    public GameSoundScript? crackSounds;

    /// <summary>Points of health, not percent.</summary>
    public float healthAlertThreshold = 50;

    /// <summary>The highest number of a crack that has been shown, counted from 1.</summary>
    int numCracks;
    bool hasPlayedAlert;

    HealthScript? rudidHealth { get => field.NullIfDestroyed(); set; }

    protected override void OnStarted() => rudidHealth = Player.Drone?.Get<HealthScript>();

    protected override void OnFrame()
    {
        var share = rudidHealth is { m_HealthMax: > 0 } health ? health.m_Health / health.m_HealthMax : float.PositiveInfinity;
        for (var i = 0; i < crackObjects.Length; i++)
        {
            var isShown = share < (i + 2) / 10f;   // the first below 20 percent of the health, the fifth below 60
            crackObjects[i].Active = isShown;
            if (!isShown)
                continue;

            // The last crack in the list is the first to come. Only then is the count still this low, so the sound is heard once.
            if (numCracks < i - 1)
                crackSounds?.PlaySound();

            numCracks = Math.Max(numCracks, i + 1);
        }

        var isLow = rudidHealth?.m_Health < healthAlertThreshold;
        if (isLow && !hasPlayedAlert)
            healthAlertSound?.PlaySound();

        hasPlayedAlert = isLow;
    }
}
