namespace Kestrova;

/// <summary>Nothing in the game uses this. The testers' console. It removes its object as soon as it is made, so its methods have to be called at once.</summary>
public sealed class Debugger : Component
{
    /// <summary>Calls of <see cref="ClearDeviceData"/> until the game starts over.</summary>
    int countDown = 3;

    /// <summary>Seconds of game time between two looks at the frame rate.</summary>
    public float frequency = 0.5f;

    (long Frames, float Time, float RealTime) last = (Time.FrameCount, Time.Now, Time.RealNow);

    public int FramesPerSec
    {
        get
        {
            if (Time.Now - last.Time < frequency)
                return field;

            var frames = Time.FrameCount - last.Frames;
            field = (int)MathF.Round(frames / MathF.Max(0.001f, Time.RealNow - last.RealTime));
            last = (Time.FrameCount, Time.Now, Time.RealNow);
            return field;
        }
    }

    public string FPS => $"FPS : {FramesPerSec}";

    protected override void OnCreated() => Owner.Destroy();

    public void GiveEveryThing() => Cheats.GiveEveryThing();
    public void UnlockAllDrones() => Cheats.UnlockAllDrones();
    public void UnlockAllWeapons() => Cheats.UnlockAllWeapons();
    public void UpgradeAllEquipedWeapons() => Cheats.UpgradeAllEquipedWeapons();
    public void UpgradeRudidFully() => PersistentDataManager.FullyUpgradeRudid();

    public void AddInfantryKilled(int count) =>
        MessageManagerScript.IncStatEvent("AllSoldierEnemiesKilled", count, UniqueUnitType.None);

    public void TestNotifications() =>
        Reminders.Add(new() { title = "Zuvez: Kestrova", message = "Test", due = DateTime.UtcNow });

    // What the service answers when it was asked to forget the player.
    public void OnClearSuccess() => ClearDeviceData();
    public void OnClearFailed() => Game.Current.Log.Note("Prefs not cleared from server");
    public void OnGameDeleted() => ClearDeviceData();
    public void OnGameDeleteFailed() => Game.Current.Log.Note("Game Data Not Deleted on server!");

    /// <summary>Deletes the preferences. The third call also starts the game over.</summary>
    public void ClearDeviceData()
    {
        countDown--;
        if (countDown == 0)
            StartOver();

        Prefs.DeleteAll();
        Prefs.Set("SideLoadingVersion", PluginKeyMaster.Instance.CurrentGameVersion);
    }

    /// <summary>The progress in memory goes first, or it would be saved again.</summary>
    static void StartOver()
    {
        foreach (var root in Game.Current.Roots.Reverse().ToArray())
            root.DestroyNow();

        PersistentDataManager.Unload();
        Scene.Load("bootstrap");
    }
}
