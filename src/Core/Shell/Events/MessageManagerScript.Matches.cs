namespace Kestrova;

public static partial class MessageManagerScript
{
    public static readonly Signal<string, int> OnSetupPVPMissionEvent = new();
    public static void SetupPVPMissionEvent(string missionPk, int seed) =>
        OnSetupPVPMissionEvent.Raise(missionPk, seed);

    public static readonly Signal<PVP_WaveSpwanInfo> OnStartNextWave = new();
    public static void StartNextWave(PVP_WaveSpwanInfo wave) => OnStartNextWave.Raise(wave);

    public static readonly Signal<List<PVP_WaveSpwanInfo>, bool> OnStartNextWaveList = new();
    public static void StartNextWaveList(List<PVP_WaveSpwanInfo> waves, bool clearUnits) =>
        OnStartNextWaveList.Raise(waves, clearUnits);

    public static readonly Signal OnDestoryPreWaveObj = new();
    public static void DestoryPreWaveObj() => OnDestoryPreWaveObj.Raise();

    public static readonly Signal OnStopAllWavesSpawing = new();
    public static void StopAllWaves() => OnStopAllWavesSpawing.Raise();

    /// <summary>Raised when the player's drone is revived in a match.</summary>
    public static readonly Signal OnPVPChangeIngameScreen = new();
    public static void PvpChangeIngameScreen() => OnPVPChangeIngameScreen.Raise();

    public static readonly Signal OnIngameReached = new();
    public static void ReachedIngame() => OnIngameReached.Raise();

    public static readonly Signal OnReadyToPlay = new();
    public static void ReadyToPlay() => OnReadyToPlay.Raise();

    public static readonly Signal<MissionState> OnPVPGameEnd = new();
    public static void PVPGameEnd(MissionState end) => OnPVPGameEnd.Raise(end);

    public static readonly Signal<MissionState> OnPVPGameResultPreview = new();
    public static void PVPGamePreviewResult(MissionState end)
    {
        if (PluginsManager.GetVariableValue("PUN_ENABLE_LOGS") == "1")
            Game.Current.Log.Note($"!#!! <color=olive><MD></color> PVPGamePreviewResult {end}");

        OnPVPGameResultPreview.Raise(end);
    }

    public static readonly Signal OnPlayInmageAnimation = new();
    public static void PlayInmageAnimation() => OnPlayInmageAnimation.Raise();
}
