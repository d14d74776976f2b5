using System.Text.Json.Nodes;

namespace Kestrova;

/// <summary>
/// Nothing in the game uses this. Answers without a network, like a server that lets everybody log in and has no saves. Daily rewards and mystery
/// boxes throw.
/// </summary>
public class LocalBackend : IGameBackend
{
    public string Login(string uid) => new JsonObject { ["user_id"] = uid, ["skey"] = "nobodychecksthiskey" }.ToJsonString();
    public string SaveGame(string gamestate) => new JsonObject { ["success"] = true }.ToJsonString();
    public string LoadGame() => new JsonObject { ["success"] = true, ["game_state"] = SavePackage.Empty }.ToJsonString();
    public string GetDailyReward() => throw new NotImplementedException();
    public string GetMysteryBox() => throw new NotImplementedException();
}

/// <summary>Identical to LocalBackend.</summary>
public sealed class DumbBackend : LocalBackend;
