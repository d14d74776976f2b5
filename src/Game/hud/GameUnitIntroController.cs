namespace Kestrova;

/// Introduces each kind of unit when the player first meets it.
public sealed class GameUnitIntroController : LastingManager<GameUnitIntroController>;
