namespace Kestrova;

/// The way from one scene to the next: frees memory, then loads what the preferences name, or else the menu.
public sealed class D_panel_UGI_Loading : Component
{
    protected override void OnStarted() => After(0.25f, nameof(LoadNextLevel));

    void LoadNextLevel()
    {
        HVProgressBar.ShowFrameProgressBar();
        AudioManagerScript.StopAllSfx();
        StartTask(disposeUnusedAssetsAndLoadLevel());
    }

    Steps disposeUnusedAssetsAndLoadLevel()
    {
        if (Scene.Get<MemoryManager>() is { } memory)
        {
            yield return Until(memory.StartTask(memory.removeUIUnusedAssets()));
            yield return Until(memory.StartTask(memory.removeUnusedAssets()));
        }
        var (level, art) = (Prefs.GetText(Loader.NextLevel), Prefs.GetText(Loader.ArtLevel));
        Prefs.Set(Loader.NextLevel, "");
        Prefs.Set(Loader.ArtLevel, "");
        if (!Scene.CanLoad(level))
            level = "frontend_F";
        if (art != "" && Scene.CanLoad(art))
        {
            Scene.Load(art);
            Scene.Add(level);
        }
        else
            Scene.Load(level);
    }
}
