namespace Kestrova;

/// <summary>Introduces each kind of unit on the card of the mission where the player first meets it.</summary>
public sealed class GameUnitIntroController : LastingManager<GameUnitIntroController>
{
    const string IntroductionsPath = "GameData/unitintro.json";
    const string Images = "UnitIntroImages/";

    /// <summary>Stands for pictures that are missing.</summary>
    public const string PlaceholderPath = Images + "intro_placeholder";

    GameUnitIntroSoData introductions = new();

    /// <summary>Reads the introductions. A downloaded table that can't be read gives way to the shipped one.</summary>
    protected override void OnCreated()
    {
        base.OnCreated();
        introductions = Read(Utility.GetFileData(IntroductionsPath)) ?? Read(Utility.loadLocal(IntroductionsPath)) ?? new();
    }

    static GameUnitIntroSoData? Read(string? text) => HVJsonHelper.Deserialize<GameUnitIntroSoData>(text);

    /// <summary>Finds the introduction for this mission; the first one in the table counts.</summary>
    public GameUnitIntroData? GetDataForMission(Mission mission) =>
        introductions.GameUnitIntroList?.Find(introduction => introduction?.m_MissionList?.Contains(mission) == true);

    public static Picture? GetImage(GameUnitIntroData introduction) =>
        Resources.Picture(Images + introduction.smallSpriteName) ?? Resources.Picture(PlaceholderPath);
}
