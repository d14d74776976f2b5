using System.ComponentModel;
using System.Diagnostics;
using Engine.Desktop;
using HVPlugins;
using Kestrova.World.Sounds;

namespace Kestrova;

/// <summary>
/// Opens the sound device and gets the game's sounds ready, while the game already runs. Those that are missing are
/// made by a second process, which needs much memory and all cores: the game keeps its own pace.
/// </summary>
sealed class GameSound : IDisposable
{
    public const string SwitchName = "--make-sounds";

    /// <summary>Seconds.</summary>
    const float ToastDuration = 8;

    readonly Game game;
    readonly string folder;
    readonly Lock makerLock = new();
    SoundDevice? device;
    Process? maker;
    bool hasEnded;

    /// <summary>Opens the sound device a moment later, so that the window shows the title first.</summary>
    public GameSound(Game game, string folder)
    {
        this.game = game;
        this.folder = folder;
        game.Post(() => game.Post(Open));
    }

    void Open()
    {
        device = SoundDevice.Open(game);
        if (device != null)
            new Thread(LoadSounds) { IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();
    }

    void LoadSounds()
    {
        try
        {
            if (SoundCache.Load(folder))
                return;

            var madeFiles = StartMaker();
            if (madeFiles is null)
                return;

            while (madeFiles.ReadLine() is { } path)
                SoundCache.Load(folder, path);

            if (!SoundCache.IsComplete)
                game.Post(ShowNoSoundNote);
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException or Win32Exception)
        {
            game.Post(() => game.Log.Warn($"Some sounds are missing: {problem.Message}"));
        }
    }

    /// <summary>Tells the player that there is no room for sounds, as soon as there are texts.</summary>
    void ShowNoSoundNote()
    {
        if (LocalizationPlatform.GetTranslatedText("Label_NoRoomForSounds", "") is { Length: > 0 } text)
            NativeOverlays.Instance.ShowToast(text, ToastDuration);
        else
            game.Post(ShowNoSoundNote);
    }

    /// <summary>Starts the process that makes the missing sounds. Returns its output: the path of each file, as soon as it is made.</summary>
    StreamReader? StartMaker()
    {
        var start = SecondProcess.CreateStartInfo(SwitchName, "--data", folder);
        start.Environment["DOTNET_GCConserveMemory"] = "7";
        lock (makerLock)
        {
            if (hasEnded)
                return null;

            maker = Process.Start(start);
            return maker?.StandardOutput;
        }
    }

    /// <summary>Ends the second process, too. The next start makes the sounds that are still missing.</summary>
    public void Dispose()
    {
        lock (makerLock)
        {
            hasEnded = true;
            maker?.Kill();
            maker?.Dispose();
        }

        device?.Dispose();
    }
}
