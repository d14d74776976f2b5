namespace Kestrova;

/// <summary>Other games of the same maker. There are none yet, so no button leads to them.</summary>
public sealed class MoreGameController : LastingManager<MoreGameController>
{
    /// <summary>As data files hold it.</summary>
    public sealed class StructGameInfo
    {
        public string m_GameName = "";
        public string m_ImageURL = "";
        public string m_GooglePlayStoreLink = "";
    }

    /// <summary>The contents of the data file that lists the games.</summary>
    sealed class GameInfoSo
    {
        public List<StructGameInfo> GameInfoList = [];
    }

    List<StructGameInfo> games = [];

    /// <summary>Games whose pictures are there.</summary>
    public List<StructGameInfo> Shown => games.FindAll(game => HVImageUtil.IsImageDownloaded(game.m_ImageURL));

    public void Initilize() => Read(Utility.GetFileData("MoreGames/MoreGameInfo.json"));

    public void Read(string? json)
    {
        games = (HVJsonHelper.Deserialize<GameInfoSo>(json)?.GameInfoList ?? []).FindAll(game => game is { m_ImageURL.Length: > 0 });
        games.ForEach(game => HVImageUtil.DownloadImagesFromUrl(game.m_ImageURL, null));
    }
}
