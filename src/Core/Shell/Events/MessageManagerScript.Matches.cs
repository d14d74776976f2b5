namespace Kestrova;

public static partial class MessageManagerScript
{
    public static readonly Signal<string, int> OnSetupPVPMissionEvent = new();
    public static void SetupPVPMissionEvent(string missionPk, int seed) =>
        OnSetupPVPMissionEvent.Raise(missionPk, seed);

    /// <summary>Starts a wave. Nothing raises it.</summary>
    public static readonly Signal<PVP_WaveSpwanInfo> OnStartNextWave = new();
    public static void StartNextWave(PVP_WaveSpwanInfo wave) => OnStartNextWave.Raise(wave);

    /// <summary>Starts the waves of a challenge. True: their units are removed when the next challenge begins.</summary>
    public static readonly Signal<List<PVP_WaveSpwanInfo>, bool> OnStartNextWaveList = new();
    /// <inheritdoc cref="OnStartNextWaveList"/>
    public static void StartNextWaveList(List<PVP_WaveSpwanInfo> waves, bool removeUnitsAfterChallenge) =>
        OnStartNextWaveList.Raise(waves, removeUnitsAfterChallenge);

    /// <summary>Removes the units of the previous challenge's waves, if that challenge was set to clear them.</summary>
    public static readonly Signal OnDestoryPreWaveObj = new();
    /// <inheritdoc cref="OnDestoryPreWaveObj"/>
    public static void DestoryPreWaveObj() => OnDestoryPreWaveObj.Raise();

    /// <summary>Stops all waves. Nothing raises it.</summary>
    public static readonly Signal OnStopAllWavesSpawing = new();
    public static void StopAllWaves() => OnStopAllWavesSpawing.Raise();

    /// <summary>The drone has been revived in a match: its picture clears. Despite the name, no other screen opens.</summary>
    public static readonly Signal OnPVPChangeIngameScreen = new();
    /// <inheritdoc cref="OnPVPChangeIngameScreen"/>
    public static void PvpChangeIngameScreen() => OnPVPChangeIngameScreen.Raise();

    /// <summary>Raised when this player's battlefield has loaded. In a match with others the player then waits for them.</summary>
    public static readonly Signal OnIngameReached = new();
    /// <inheritdoc cref="OnIngameReached"/>
    public static void ReachedIngame() => OnIngameReached.Raise();

    /// <summary>Raised when the match starts, and not when this player is ready for it.</summary>
    public static readonly Signal OnReadyToPlay = new();
    /// <inheritdoc cref="OnReadyToPlay"/>
    public static void ReadyToPlay() => OnReadyToPlay.Raise();

    public static readonly Signal<MissionState> OnPVPGameEnd = new();
    public static void PVPGameEnd(MissionState end) => OnPVPGameEnd.Raise(end);

    /// <summary>Ends this player's flight; the others may still fly. Until the match ends, the player sees how the others do.</summary>
    public static readonly Signal<MissionState> OnPVPGameResultPreview = new();
    /// <inheritdoc cref="OnPVPGameResultPreview"/>
    public static void PVPGamePreviewResult(MissionState end)
    {
        if (PluginsManager.GetVariableValue("PUN_ENABLE_LOGS") == "1")
            Game.Current.Log.Note($"!#!! <color=olive><MD></color> PVPGamePreviewResult {end}");

        OnPVPGameResultPreview.Raise(end);
    }

    /// <summary>A match begins: its part of the HUD fades in.</summary>
    public static readonly Signal OnPlayInmageAnimation = new();
    /// <inheritdoc cref="OnPlayInmageAnimation"/>
    public static void PlayInmageAnimation() => OnPlayInmageAnimation.Raise();
}
