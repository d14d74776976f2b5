using System.Text.Json.Nodes;

namespace Kestrova;

/// Answers like a server on which everybody may log in and nobody has a save. It asks no network.
public class LocalBackend : IGameBackend
{
    public string Login(string uid) => new JsonObject { ["user_id"] = uid, ["skey"] = "nobodychecksthiskey" }.ToJsonString();
    public string SaveGame(string gamestate) => new JsonObject { ["success"] = true }.ToJsonString();
    public string LoadGame() => new JsonObject { ["success"] = true, ["game_state"] = SavePackage.Empty }.ToJsonString();
    public string GetDailyReward() => throw new NotImplementedException();
    public string GetMysteryBox() => throw new NotImplementedException();
}

/// The same: the simplest server there is.
public sealed class DumbBackend : LocalBackend;
