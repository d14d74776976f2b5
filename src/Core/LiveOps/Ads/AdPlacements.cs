namespace Kestrova;

/// <summary>The moments at which the game may show an ad.</summary>
public enum AdPlacements
{
    main_menu, level_complete, game_launch, level_failed, level_up, hangar, store_open, profile, game_exit, live_event,
}
