namespace World.Tests;

static class MenuGame
{
    /// <summary>Starts a game with a new player and all that the menus need.</summary>
    public static Game Start()
    {
        var game = new Game(folders: GameFolders.CreateTemporary());
        GameAssemblies.RegisterTemplates();
        game.Scenes.Sources.Add(MissionScene.Find);
        HVGameVariable.Instance.Init(isAbTesting: false);
        StaticDataManager.InitFromGenericDTO(LoadGameStaticData.RetrieveGameStaticData("gameData.json"));
        LocalizationPlatform.LoadLocalization();
        PersistentDataManager.LoadPlayerData("", "");
        PlayerEnergyController.Init();
        StatManagerScript.Init();
        return game;
    }
}
