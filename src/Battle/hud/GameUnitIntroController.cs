namespace Kestrova;

/// Introduces each kind of unit on the card of the mission where the player first meets it.
public sealed class GameUnitIntroController : LastingManager<GameUnitIntroController>
{
    const string Table = "GameData/unitintro.json", Images = "UnitIntroImages/";

    /// Stands for pictures that are missing.
    public const string Placeholder = Images + "intro_placeholder";

    GameUnitIntroSoData introductions = new();

    /// A downloaded table that can't be read gives way to the shipped one.
    protected override void OnCreated()
    {
        base.OnCreated();
        introductions = Read(Utility.GetFileData(Table)) ?? Read(Utility.loadLocal(Table)) ?? new();
    }

    static GameUnitIntroSoData? Read(string? text) => HVJsonHelper.Deserialize<GameUnitIntroSoData>(text);

    /// The introduction for this mission; the first one in the table counts.
    public GameUnitIntroData? GetDataForMission(Mission mission) =>
        introductions.GameUnitIntroList?.Find(introduction => introduction?.m_MissionList?.Contains(mission) == true);

    public static Picture? GetImage(GameUnitIntroData introduction) =>
        Resources.Picture(Images + introduction.smallSpriteName) ?? Resources.Picture(Placeholder);
}
