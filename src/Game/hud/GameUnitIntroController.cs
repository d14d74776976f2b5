namespace Kestrova;

/// Introduces each kind of unit when the player first meets it.
public sealed class GameUnitIntroController : LastingManager<GameUnitIntroController>
{
    /// Stands for pictures that are missing.
    public const string Placeholder = "UnitIntroImages/intro_placeholder";
}
